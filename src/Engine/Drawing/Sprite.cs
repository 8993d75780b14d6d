using System.Numerics;

namespace Engine;

/// <summary>Pixels: left, top, right and bottom.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom);

/// <summary>A rectangle of a texture. <paramref name="X"/> and <paramref name="Y"/> count from its top left.</summary>
public sealed record Sprite(string Name, Texture Texture, int X, int Y, int Width, int Height)
{
    /// <summary>Parts that keep their size when the picture is stretched.</summary>
    public Borders Borders { get; init; }

    /// <summary>The point that stands at the object's position, from (0, 0) at the bottom left to (1, 1).</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>What else belongs to the picture, around the same point. Only the world draws it: widgets fill a rectangle with one piece.</summary>
    public Sprite? Rest { get; init; }

    public Vector2 Size => new(Width, Height);

    /// <summary>Its corners around the pivot, in units.</summary>
    public (Vector2 Min, Vector2 Max) Place => (-Pivot * Size / PixelsPerUnit, (Vector2.One - Pivot) * Size / PixelsPerUnit);

    /// <summary>Its top left and bottom right corner as shares of the texture.</summary>
    public (Vector2 From, Vector2 To) Area
    {
        get
        {
            var pixel = new Vector2(1f / Texture.Width, 1f / Texture.Height);
            return (new Vector2(X, Y) * pixel, new Vector2(X + Width, Y + Height) * pixel);
        }
    }
}
