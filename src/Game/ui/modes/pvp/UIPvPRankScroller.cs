using Engine;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows the ranking of the best players in one kind of duel.</summary>
public sealed class UIPvPRankScroller : UICellScroller<UIPvPRankerCellView>
{
    [SetByCode]
    public IUICommonDataStore dataStore = null!;

    [SetByCode]
    public Action<ulong>? onClickSearch;

    // The best players and their scores. Both lists are sorted by rank, so a player and the player's score have the same index.
    private List<ServerPvpRankerInfo> ranks = [];
    private List<ServerPvpRankerScore> scores = [];

    public override int RowCount => Math.Min(ranks.Count, scores.Count);

    public void SetData(List<ServerPvpRankerInfo> ranks, List<ServerPvpRankerScore> scores)
    {
        var isNew = !ranks.SequenceEqual(this.ranks);
        (this.ranks, this.scores) = (ranks, scores);
        ShowRanking(isNew, ranks.FindIndex(one => one.accountId == dataStore.GetAccount().id));
    }

    protected override void Fill(UIPvPRankerCellView cell, int row)
    {
        cell.SetData(row + 1, ranks[row], scores[row].score, dataStore);
        cell.onClickSearch = onClickSearch;
    }
}
