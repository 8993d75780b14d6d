/*
 * Turns the caret stops of a label into rectangles in this object's coordinates and adds them to a
 * mesh. Show computes and stores the rectangles, Build only reads them, and Hide empties them.
 * They are a snapshot, so Show must run again after the label's text, layout or place changes.
 */
using System.Numerics;

namespace Engine.UI;

/// <summary>Draws the caret and the selection of a text field, and underlines text that an input method is still composing.</summary>
public sealed class TextMarks : Graphic
{
    private const float CaretWidth = 4;
    private readonly List<(Vector2 Min, Vector2 Max)> selection = [], lines = [];
    private (Vector2 Min, Vector2 Max)? caret;
    private Color selectionColor = new(0.3f, 0.6f, 1, 0.4f);
    /// <summary>
    /// Affects only Build: while this is false, the caret's rectangle is kept and CaretArea still
    /// reports it.
    /// </summary>
    private bool showsCaret = true;

    public Color SelectionColor
    {
        get => selectionColor;
        set => Set(ref selectionColor, value);
    }

    public bool ShowsCaret
    {
        get => showsCaret;
        set => Set(ref showsCaret, value);
    }

    /// <summary>The screen area of the caret, next to which input methods open their window.</summary>
    internal ClipArea? CaretArea
    {
        get
        {
            if (caret is not { } area || Object.GetComponentInParents<Canvas>()?.Camera is not { } camera) return null;
            var matrix = Object.ToWorld * camera.View;
            var (min, max) = (Vector2.Transform(area.Min, matrix), Vector2.Transform(area.Max, matrix));
            // The casts cut off fractions, so a caret narrower than one pixel would get width 0
            // without the lower limit of 1.
            return new((int)min.X, (int)min.Y, Math.Max(1, (int)(max.X - min.X)), Math.Max(1, (int)(max.Y - min.Y)));
        }
    }

    internal void Hide()
    {
        selection.Clear();
        lines.Clear();
        caret = null;
        MarkDirty();
    }

    internal void Show(Label label, int caretStop, Range selected, Range unfinished)
    {
        var stops = label.Layout.Stops;
        var shift = label.Object.Position - Object.Position;
        // Stops are relative to the label's text origin. Dividing the world shift by the scale
        // brings them into this object's units: a shift of 10 at scale 2 becomes 5.
        var origin = label.TextOrigin + new Vector2(shift.X / Object.Scale.X, shift.Y / Object.Scale.Y);
        var (down, up) = (label.ShownSize * 0.28f, label.ShownSize * 0.92f);
        Cover(selection, stops, selected, origin, -down, up);
        Cover(lines, stops, unfinished, origin, label.ShownSize * -0.22f, label.ShownSize * -0.14f);
        // A caret stop past the end, as after text was shortened, falls back to the last stop.
        // Negative stops are not caught.
        caret = stops.Count == 0
            ? null
            : Around(origin + stops[Math.Min(caretStop, stops.Count - 1)], down, up);
        MarkDirty();
    }

    protected override void Build(Mesh mesh)
    {
        var color = selectionColor with { A = selectionColor.A * mesh.Alpha };
        foreach (var (min, max) in selection) mesh.Add(Blank.Texture, default, Vector2.One, min, max, color.Packed);
        foreach (var (min, max) in lines) mesh.Add(Blank.Texture, default, Vector2.One, min, max, Color.Packed);
        if (caret is { } at && showsCaret) mesh.Add(Blank.Texture, default, Vector2.One, at.Min, at.Max, Color.Packed);
    }

    /// <summary>
    /// Fills the list with rectangles that cover a range of the text, from <paramref name="low"/> to <paramref name="high"/> above the
    /// baseline.
    /// </summary>
    private static void Cover(List<(Vector2, Vector2)> areas, IReadOnlyList<Vector2> stops, Range range, Vector2 origin, float low, float high)
    {
        areas.Clear();
        // Each rectangle spans two neighbouring stops, so 2..5 joins stops 2-3, 3-4 and 4-5. Pairs
        // at different heights lie across a line break and are skipped. Only Value is read, so
        // both ends must count from the start.
        for (var i = range.Start.Value; i < range.End.Value && i + 1 < stops.Count; i++)
            if (stops[i].Y == stops[i + 1].Y)
                areas.Add((origin + stops[i] + new Vector2(0, low), origin + new Vector2(stops[i + 1].X, stops[i].Y + high)));
    }

    private static (Vector2, Vector2) Around(Vector2 foot, float down, float up) =>
        (foot - new Vector2(CaretWidth / 2, down), foot + new Vector2(CaretWidth / 2, up));
}
