using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.UI;

/// <summary>Fills a list with cells of the same template and size. Reuses cells that are scrolled out of view.</summary>
public abstract class UICellScroller<TCell> : Component, IListSource where TCell : Component
{
    /// <summary>The size of a cell in the scroll direction: its height, or its width if the list is horizontal.</summary>
    public float cellViewSize = 100;

    private Template? cellViewPrefab;

    public abstract int RowCount { get; }

    protected RecyclingList List => GetComponent<RecyclingList>()!;

    protected override void OnCreate()
    {
        cellViewPrefab = World.Service<Templates>().Load(UIHelper.FindTemplateKey(typeof(TCell).Name))
            ?? throw new InvalidOperationException($"There is no template '{typeof(TCell).Name}'.");
        List.Source = this;
    }

    public float RowSize(int row) => cellViewSize;

    public SceneObject RowView(RecyclingList list, int row)
    {
        var view = list.TakeView(cellViewPrefab!);
        view.Name = $"Cell {row}";
        PrefabFontHelper.Instance.ApplyToNewSlotsImmediate(view);
        Fill(view.GetComponent<TCell>()!, row);
        Object.GetComponentInParents<UIWindowBase>()?.ForceAddButtonSoundEvent(view);
        return view;
    }

    protected abstract void Fill(TCell cell, int row);

    /// <summary>Shows a ranking. A new ranking is scrolled to the player's row. A refreshed ranking keeps its scroll position.</summary>
    /// <param name="ownRow">The player's row, or a negative number if the player isn't in the ranking.</param>
    protected void ShowRanking(bool isNew, int ownRow)
    {
        if (isNew) List.Reload();
        else List.Refresh();
        if (isNew && ownRow >= 0) List.JumpTo(ownRow, viewShare: 0.5f, rowShare: 0.5f);
    }
}
