/*
 * Feeds guilds to a scrolling list, which asks for RowCount and calls Fill for a row.
 */
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows the recommended guilds, or the guilds that a search has found.</summary>
public sealed class UIGuildRecommendScroller : UICellScroller<UIGuildRecommendCellView>
{
    private List<ServerGuild> guilds = [];
    private IUICommonDataStore dataStore = null!;
    private Action<int>? onJoinBtn;

    public override int RowCount => guilds.Count;

    public void SetData(List<ServerGuild> guilds, IUICommonDataStore dataStore, Action<int> onJoinBtn)
    {
        (this.guilds, this.dataStore, this.onJoinBtn) = (guilds, dataStore, onJoinBtn);
        // Reload comes after the assignment, because RowCount and Fill read these fields. The
        // given list is kept, not copied.
        List.Reload();
    }

    protected override void Fill(UIGuildRecommendCellView cell, int row) => cell.SetData(guilds[row], dataStore, onJoinBtn);
}
