using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>A row in a list of runes or accessories.</summary>
public abstract class UIGearCellView<TItem, TCell> : Widget where TItem : class where TCell : UIGearSlot<TItem>
{
    public SceneObject grid = null!;

    /// <summary>The cells of the row. They are created when the row is first filled.</summary>
    [SetByCode]
    public List<TCell> rowCellViews = [];

    /// <summary>The target type by which tutorial steps find the first cell of the row.</summary>
    protected abstract TutorialFocusTargetType FocusTarget { get; }

    public void CreateCells(int count, ToggleGroup? group, Action<ulong, bool>? onValueChanged)
    {
        UIHelper.CreateSlot(typeof(TCell).Name, rowCellViews, grid, 1, count);
        foreach (var cell in rowCellViews) (cell.toggle.Group, cell.onValueChanged) = (group, onValueChanged);
        rowCellViews[0].toggle.Object.AddComponent<UITutorialFocus>(focus => focus.focusTargetType = FocusTarget);
    }

    public void SetData(List<TItem> items, int startingIndex, IUICommonDataStore dataStore)
    {
        for (var i = 0; i < rowCellViews.Count; i++) rowCellViews[i].SetData(items.ElementAtOrDefault(startingIndex + i), dataStore);
    }

    public void ShowSelected(Predicate<ulong> isSelected)
    {
        foreach (var cell in rowCellViews) cell.toggle.SetSilently(isSelected(cell.uid));
    }
}
