using System.Numerics;

namespace Engine.UI;

/// <summary>The position and size of a rectangle, in the form that <see cref="RectNode"/> needs.</summary>
public readonly record struct Placement(Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 Position, Vector2 Extra)
{
    public const string Words = "left, right, top, bottom, center, wide, tall or fill";

    /// <summary>Reads a placement from the attributes of a template. Returns null if a word is unknown.</summary>
    /// <param name="at">The anchor, such as "bottom right". "wide", "tall" and "fill" stretch the rectangle.</param>
    /// <param name="offset">The distance from the anchor, to the right and down.</param>
    /// <param name="inset">The distances from the parent's edges on stretched axes.</param>
    public static Placement? Read(string at, Vector2 offset, Vector2 size, Borders inset, Vector2? pivot)
    {
        var (min, max) = (new Vector2(0.5f), new Vector2(0.5f));
        foreach (var word in at.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left": min.X = max.X = 0; break;
                case "right": min.X = max.X = 1; break;
                case "top": min.Y = max.Y = 1; break;
                case "bottom": min.Y = max.Y = 0; break;
                case "center": break;
                case "wide": (min.X, max.X) = (0, 1); break;
                case "tall": (min.Y, max.Y) = (0, 1); break;
                case "fill": (min, max) = (Vector2.Zero, Vector2.One); break;
                default: return null;
            }
        }

        var home = (min + max) / 2;
        var stands = pivot ?? home;
        // Cancel the effect of the pivot on the position, because the pivot is only the centre of scaling and rotation.
        var position = new Vector2(offset.X, -offset.Y) + (stands - home) * size;
        var extra = size;
        if (min.X != max.X) (position.X, extra.X) = Stretch(inset.Left, inset.Right, stands.X, offset.X);
        if (min.Y != max.Y) (position.Y, extra.Y) = Stretch(inset.Bottom, inset.Top, stands.Y, -offset.Y);
        return new(min, max, stands, position, extra);
    }

    private static (float Position, float Extra) Stretch(float low, float high, float pivot, float offset) =>
        (low * (1 - pivot) - high * pivot + offset, -low - high);
}
