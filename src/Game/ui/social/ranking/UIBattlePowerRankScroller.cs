using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows the players, sorted by the battle power of their strongest squad.</summary>
public sealed class UIBattlePowerRankScroller : UICellScroller<UIBattlePowerRankerCellView>
{
    private List<ServerBattlePowerRanking> ranks = [];
    private IUICommonDataStore dataStore = null!;
    private Action<long, int>? onClickInfo;

    public override int RowCount => ranks.Count;

    /// <param name="onClickInfo">Called when the info button of a row is tapped. Arguments: the account id, and the preset id of the squad.</param>
    public void SetData(List<ServerBattlePowerRanking> ranks, IUICommonDataStore dataStore, Action<long, int> onClickInfo)
    {
        var isNew = !ranks.SequenceEqual(this.ranks);
        (this.ranks, this.dataStore, this.onClickInfo) = (ranks, dataStore, onClickInfo);
        ShowRanking(isNew, ranks.FindIndex(one => (ulong)one.accountId == dataStore.GetAccount().id));
    }

    protected override void Fill(UIBattlePowerRankerCellView cell, int row) => cell.SetData(ranks[row], dataStore, onClickInfo);
}
