using Engine;
using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.UI;

/// <summary>Shows the lobby's banners side by side.</summary>
[Needs(typeof(RecyclingList))]
public sealed class UILobbyBannerScroller : UICellScroller<UILobbyBannerCellView>
{
    private List<ClientLobbyBanner> banners = [];
    private IUILobbyEventHandler? eventHandler;

    public override int RowCount => banners.Count;

    /// <summary>Shows new banners, beginning with the first one.</summary>
    public void SetData(List<ClientLobbyBanner> banners, IUILobbyEventHandler eventHandler)
    {
        (this.banners, this.eventHandler) = (banners, eventHandler);
        List.Reload();
    }

    protected override void Fill(UILobbyBannerCellView cell, int row) => cell.SetData(banners[row], eventHandler);
}
