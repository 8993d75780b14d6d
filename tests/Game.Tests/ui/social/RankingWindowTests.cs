/*
 * Checks that the ranking window scrolls to the signed-in account by itself when it opens, and
 * that a later refresh does not move the list there again.
 */
using Engine.UI;
using Karvex.UI;
using Karvex.UI.Window;

namespace Karvex.Tests.UI;

public class RankingWindowTests : ScreenTests
{
    [Fact]
    public void The_ranking_opens_at_the_rank_of_the_player_and_keeps_its_scroll_position_when_refreshed()
    {
        Store.account = new() { id = 30 };
        Store.battlePowerRankings = [.. Enumerable.Range(1, 50).Select(id => new Server.Data.ServerBattlePowerRanking { accountId = id, ranking = id })];
        var window = Make<UIRankingWindow>($"Window/{nameof(UIRankingWindow)}");
        window.SetDataStore(DataStore, CallRecorder.Of<IUILobbyEventHandler>().Handler);
        window.OpenWindow();
        var list = window.scroller.GetComponent<RecyclingList>()!;
        // Row views are numbered from zero, so account 30, which holds rank 30, is in "Cell 29".
        Assert.Contains("Cell 29", list.ShownViews.Select(row => row.Name));

        list.JumpTo(10);
        var place = list.ScrollPosition;
        window.Refresh();
        Assert.Equal(place, list.ScrollPosition);
    }
}
