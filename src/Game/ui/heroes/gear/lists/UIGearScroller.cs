using Engine;
using Engine.UI;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>The base class of the lists of the player's runes or accessories. The window decides which items are listed and selected.</summary>
public abstract class UIGearScroller<TItem, TCell, TRow> : UICellScroller<TRow>
    where TItem : class where TCell : UIGearSlot<TItem> where TRow : UIGearCellView<TItem, TCell>
{
    public int numberOfCellsPerRow = 3;

    /// <summary>The group that allows only one selected item at a time. Without it, any number can be selected.</summary>
    public ToggleGroup? toggleGroup;

    [SetByCode]
    public Predicate<ulong> isSelected = _ => false;

    [SetByCode]
    public Action<ulong, bool>? onValueChanged;

    private List<TItem> items = [];
    private IUICommonDataStore dataStore = null!;

    /// <summary>The scroll position, from 0 at the start to 1 at the end. <see cref="SetData"/> resets it.</summary>
    public float Position { get => List.ScrollPosition; set => List.ScrollPosition = value; }

    public override int RowCount => (items.Count + numberOfCellsPerRow - 1) / numberOfCellsPerRow;

    /// <summary>Lists the items and scrolls to the first row.</summary>
    public void SetData(List<TItem> items, IUICommonDataStore dataStore)
    {
        (this.items, this.dataStore) = (items, dataStore);
        List.Reload();
    }

    /// <summary>Updates the marks of the selected items without scrolling.</summary>
    public void RefreshCurrentSlots()
    {
        foreach (var view in List.ShownViews) view.GetComponent<TRow>()!.ShowSelected(isSelected);
    }

    protected override void Fill(TRow view, int row)
    {
        var first = row * numberOfCellsPerRow;
        view.Object.Name = $"Cell {first} to {first + numberOfCellsPerRow - 1}";
        if (view.rowCellViews.Count == 0) view.CreateCells(numberOfCellsPerRow, toggleGroup, onValueChanged);
        view.SetData(items, first, dataStore);
        view.ShowSelected(isSelected);
    }
}
