using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>The best players of the season.</summary>
public sealed class UIBattleGroundScroller : UICellScroller<UIBattleGroundRankerCellView>
{
    private List<ServerBattleGroundTopRanker> data = [];
    private IUICommonDataStore dataStore = null!;

    public override int RowCount => data.Count;

    public void SetData(List<ServerBattleGroundTopRanker> data, IUICommonDataStore dataStore)
    {
        (this.data, this.dataStore) = (data, dataStore);
        List.Reload();
    }

    protected override void Fill(UIBattleGroundRankerCellView cell, int row) => cell.SetData(data[row], dataStore);
}
