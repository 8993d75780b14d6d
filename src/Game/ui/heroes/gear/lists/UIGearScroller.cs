using Engine;
using Engine.UI;
using Karvex.UI.Slot;
using Karvex.UI.Window;

namespace Karvex.UI;

/// <summary>
/// Owned runes or accessories in rows. The window decides which are listed and which are selected; the list marks them and
/// tells the window about taps.
/// </summary>
public abstract class UIGearScroller<TItem, TCell, TRow> : UICellScroller<TRow>
    where TItem : class where TCell : UIGearSlot<TItem> where TRow : UIGearCellView<TItem, TCell>
{
    public int numberOfCellsPerRow = 3;

    /// <summary>Lets one item be selected at a time; without it any number can be.</summary>
    public ToggleGroup? toggleGroup;

    [SetByCode]
    public Predicate<ulong> isSelected = _ => false;

    [SetByCode]
    public Action<ulong, bool>? onValueChanged;

    private List<TItem> items = [];
    private IUICommonDataStore dataStore = null!;

    public override int RowCount => (items.Count + numberOfCellsPerRow - 1) / numberOfCellsPerRow;

    /// <summary>Stands at the first row then.</summary>
    public void SetData(List<TItem> items, IUICommonDataStore dataStore)
    {
        (this.items, this.dataStore) = (items, dataStore);
        List.Reload();
    }

    /// <summary>Marks the selected ones anew and moves nothing.</summary>
    public void RefreshCurrentSlots()
    {
        foreach (var view in List.ShownViews) view.GetComponent<TRow>()!.ShowSelected(isSelected);
    }

    protected override void Fill(TRow view, int row)
    {
        var first = row * numberOfCellsPerRow;
        view.Object.Name = $"Cell {first} to {first + numberOfCellsPerRow - 1}";
        if (view.rowCellViews.Count == 0)
        {
            view.CreateCells(numberOfCellsPerRow, toggleGroup, onValueChanged);
            Object.GetComponentInParents<UIWindowBase>()?.ForceAddButtonSoundEvent(view.Object);
        }

        view.SetData(items, first, dataStore);
        view.ShowSelected(isSelected);
    }
}
