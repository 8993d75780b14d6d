/*
 * Works out, on construction, how much room a list of shapes needs, and later paints them in list
 * order with colours that a dictionary may replace by name.
 */
using SkiaSharp;

namespace Karvex.Tools.Content.Figures;

/// <summary>One picture that a slot of a figure can show. Its box is in the coordinates of the drawing, with y pointing down.</summary>
public sealed class Piece
{
    private readonly IReadOnlyList<PartShape> shapes;
    private readonly IReadOnlyDictionary<string, SKColor> colors;

    public Piece(string name, IReadOnlyList<PartShape> shapes, IReadOnlyDictionary<string, SKColor> colors)
    {
        (Name, this.shapes, this.colors) = (name, shapes, colors);
        var box = SKRect.Empty;
        foreach (var shape in shapes)
        {
            var bounds = shape.Path.TightBounds;
            bounds.Inflate(Clay.Margin(shape.Finish), Clay.Margin(shape.Finish));
            // A union with the empty start value would drag the origin in: bounds from 10 to 20
            // would become 0 to 20.
            box = box.IsEmpty ? bounds : SKRect.Union(box, bounds);
        }

        Box = box;
    }

    public string Name { get; }

    public SKRect Box { get; }

    public void Draw(SKCanvas canvas)
    {
        foreach (var shape in shapes)
        {
            var color = shape.ColorName != null && colors.TryGetValue(shape.ColorName, out var chosen) ? chosen : shape.Color;
            // Opacity scales the alpha that the colour already has, and the cast rounds down: 255
            // at 0.5 gives 127.
            if (shape.Opacity < 1) color = color.WithAlpha((byte)(color.Alpha * shape.Opacity));
            Clay.Draw(canvas, shape.Path, color, shape.Finish);
        }
    }
}
