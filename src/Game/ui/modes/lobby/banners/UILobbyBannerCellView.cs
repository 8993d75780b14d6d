/*
 * Draws one banner of the lobby list and passes a press on it, together with the banner's id, to
 * the event handler given to SetData.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

public sealed class UILobbyBannerCellView : Widget
{
    public Label nameText = null!;
    public Image bgImage = null!;
    public Image iconImage = null!;

    [SetByCode]
    public Action? onClick;

    public void SetData(ClientLobbyBanner banner, IUILobbyEventHandler? eventHandler)
    {
        nameText.Text = GetText(banner.TextKey);
        bgImage.Sprite = CodeHelper.GetSprite(banner.AtlasName, banner.ImgName);
        iconImage.Sprite = CodeHelper.GetSprite(banner.IconAtlas, banner.IconImage);
        // Set anew on each call, so a cell that is filled again for another row reports that row's
        // banner.
        onClick = () => eventHandler?.OnClick_LobbyBanner(banner.Id);
    }

    public void OnClick_Banner() => onClick?.Invoke();
}
