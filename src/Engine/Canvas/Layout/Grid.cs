using System.Numerics;

namespace Engine.UI;

/// <summary>Arranges its active children in rows. Hidden children take up no space.</summary>
public sealed class Grid : Widget, ILayout
{
    /// <summary>The number of columns, or 0 for as many columns as fit into the width.</summary>
    public int Columns { get; set; }

    public Vector2 Cell { get; set; } = new(100);

    /// <summary>Whether each row grows to fill the view of the <see cref="Scroll"/> that contains the grid, minus the padding.</summary>
    public bool FillsView { get; set; }

    /// <summary>
    /// The distance between cells. If the vertical distance is the negative cell height, all rows overlap, with the last one in front.
    /// </summary>
    public Vector2 Gap { get; set; }

    public Borders Padding { get; set; }

    /// <summary>The alignment of rows that are narrower than the grid.</summary>
    public Align Align { get; set; } = Align.Left;

    /// <summary>Whether the grid adjusts its height to the number of rows.</summary>
    public bool FitsHeight { get; set; }

    public bool FitsWidth { get; set; }

    protected internal override void OnEnabled() => Arrange();

    public void Arrange()
    {
        var count = 0;
        for (var i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i].IsActive) count++;
        var columns = Columns > 0 ? Columns : Math.Max(1, (int)((Rect.Width - Padding.Left - Padding.Right + Gap.X) / Math.Max(1, Cell.X + Gap.X)));
        var cell = FillsView && Object.Parent?.GetComponent<Scroll>() is { } list
            ? Cell with { Y = Math.Max(Cell.Y, list.ViewSize.Y - Padding.Top - Padding.Bottom) }
            : Cell;
        Fit(columns, count, cell);
        var place = 0;
        for (var i = 0; i < Object.Children.Count; i++)
            if (Object.Children[i].IsActive) Put(Object.Children[i], place++, columns, count, cell);
    }

    private void Fit(int columns, int count, Vector2 cell)
    {
        var rows = (count + columns - 1) / columns;
        if (FitsHeight) Rect.Height = Padding.Top + Padding.Bottom + Math.Max(0, rows * (cell.Y + Gap.Y) - Gap.Y);
        if (FitsWidth) Rect.Width = Padding.Left + Padding.Right + Math.Max(0, Math.Min(columns, count) * (Cell.X + Gap.X) - Gap.X);
    }

    private void Put(SceneObject child, int place, int columns, int count, Vector2 cell)
    {
        if (child.Rect is not { } rect) return;
        var (row, column) = (place / columns, place % columns);
        var used = Math.Min(count - row * columns, columns) * (Cell.X + Gap.X) - Gap.X;
        var indent = (Rect.Width - Padding.Left - Padding.Right - used) * (int)Align / 2f;
        rect.SetAnchors(new(0, 1), new(0, 1));
        rect.Size = cell;
        var corner = new Vector2(Padding.Left + indent + column * (Cell.X + Gap.X), -Padding.Top - row * (cell.Y + Gap.Y));
        rect.AnchoredPosition = corner + new Vector2(rect.Pivot.X, rect.Pivot.Y - 1) * cell;
    }
}
