/*
 * Supplies the rows of a cell scroller from a list of floors. SetData stores everything that Fill
 * later needs and reloads the list, while Select changes only the highlighted floor. The caller
 * must sort the list from the highest floor down, because the jump to the next floor relies on it.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Shows the floors of the tower, the highest one first.</summary>
public sealed class UIInfiniteTowerScroller : UICellScroller<UIInfiniteTowerFloorCellView>
{
    /// <summary>The number of rows that are visible above the next floor.</summary>
    private const float RowsAbove = 1.5f;

    [SetByCode]
    public Action<int>? onClickFloor;

    private List<ClientInfiniteTower> data = [];
    private int clearFloor;
    private int selectedFloor;
    private IUICommonDataStore dataStore = null!;
    private IUICommonEventHandler eventHandler = null!;

    public override int RowCount => data.Count;

    public void SetData(
        List<ClientInfiniteTower> data, int clearFloor, int selectedFloor, IUICommonDataStore dataStore, IUICommonEventHandler eventHandler)
    {
        (this.data, this.clearFloor, this.selectedFloor) = (data, clearFloor, selectedFloor);
        (this.dataStore, this.eventHandler) = (dataStore, eventHandler);
        List.Reload(List.ScrollPosition);
    }

    /// <summary>
    /// Turns a floor into a row index, given floors numbered from 1 without gaps. With 10 floors
    /// and 4 cleared, floor 5 is at index 10 - 1 - 4 = 5.
    /// </summary>
    public void JumpToNextFloor() => List.JumpTo(data.Count - 1 - clearFloor, rowShare: -RowsAbove);

    public void Select(int floor)
    {
        selectedFloor = floor;
        List.Refresh();
    }

    protected override void Fill(UIInfiniteTowerFloorCellView cell, int row)
    {
        cell.SetData(data[row], clearFloor, selectedFloor, dataStore, eventHandler);
        // The cell gets the handler that is set at this moment, so onClickFloor must be assigned
        // before SetData.
        cell.onClick = onClickFloor;
    }
}
