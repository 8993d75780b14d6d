/*
 * Feeds ranking rows to a cell scroller: SetData stores the list and the data store and calls
 * ShowRanking, and Fill writes a single row from the stored list.
 */
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows the ranking of the week's best players.</summary>
public sealed class UIBattleGroundScroller : UICellScroller<UIBattleGroundRankerCellView>
{
    private List<ServerBattleGroundTopRanker> data = [];
    private IUICommonDataStore dataStore = null!;

    public override int RowCount => data.Count;

    public void SetData(List<ServerBattleGroundTopRanker> data, IUICommonDataStore dataStore)
    {
        // Must run before the next line replaces the old list, or the two would always be equal.
        var isNew = !data.SequenceEqual(this.data);
        (this.data, this.dataStore) = (data, dataStore);
        // The index is -1 if the player isn't in the list.
        ShowRanking(isNew, data.FindIndex(one => one.nickName == dataStore.GetAccount().nickName));
    }

    protected override void Fill(UIBattleGroundRankerCellView cell, int row) => cell.SetData(data[row], dataStore);
}
