namespace Engine.UI;

/// <summary>Arranges its active children one after another without changing their sizes. Hidden children take up no space.</summary>
public abstract class Stack : Widget, ILayout
{
    public float Gap { get; set; }

    public Borders Padding { get; set; }

    /// <summary>The alignment of the children along the stack if there is more space than they need.</summary>
    public Align Align { get; set; } = Align.Left;

    /// <summary>Whether the stack changes its length to fit its children.</summary>
    public bool Fits { get; set; }

    /// <summary>Whether extra space is divided equally among the children, with each child centred in its share.</summary>
    public bool Spreads { get; set; }

    /// <summary>The direction of the stack: 0 for a row, 1 for a column.</summary>
    protected abstract int Axis { get; }

    protected internal override void OnEnabled() => Arrange();

    public void Arrange()
    {
        var (before, after) = Axis == 0 ? (Padding.Left, Padding.Right) : (Padding.Top, Padding.Bottom);
        var (length, count) = (before + after - Gap, 0);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (Object.Children[i] is not { IsActive: true, Rect: { } rect }) continue;
            length += LengthOf(rect) + Gap;
            count++;
        }

        if (Fits) Rect.Size = Axis == 0 ? new(length, Rect.Height) : new(Rect.Width, length);
        var room = (Axis == 0 ? Rect.Width : Rect.Height) - length;
        var share = Spreads && room > 0 ? room / count : 0;
        var pen = before + (Spreads ? share / 2 : room * (int)Align / 2f);
        for (var i = 0; i < Object.Children.Count; i++)
        {
            if (Object.Children[i] is not { IsActive: true, Rect: { } rect }) continue;
            Put(rect, pen);
            pen += LengthOf(rect) + Gap + share;
        }
    }

    private float LengthOf(RectNode rect) => Axis == 0 ? rect.Width * rect.Object.LocalScale.X : rect.Height * rect.Object.LocalScale.Y;

    /// <summary>Moves the child to a position along the stack. Its position on the other axis stays the same.</summary>
    private void Put(RectNode rect, float pen)
    {
        var length = LengthOf(rect);
        if (Axis == 0)
        {
            rect.SetAnchors(rect.AnchorMin with { X = 0 }, rect.AnchorMax with { X = 0 });
            rect.AnchoredPosition = rect.AnchoredPosition with { X = pen + rect.Pivot.X * length };
        }
        else
        {
            rect.SetAnchors(rect.AnchorMin with { Y = 1 }, rect.AnchorMax with { Y = 1 });
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = -pen - (1 - rect.Pivot.Y) * length };
        }
    }
}

public sealed class Row : Stack
{
    protected override int Axis => 0;
}

public sealed class Column : Stack
{
    protected override int Axis => 1;
}
