using System.Numerics;

namespace Engine;

/// <summary>Distances from the four edges of a rectangle, in pixels for sprites and in canvas units for layouts.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom);

/// <summary>
/// A rectangle of a texture. <paramref name="X"/> and <paramref name="Y"/> are the distances from the texture's top left corner.
/// </summary>
public sealed record Sprite(string Name, Texture Texture, int X, int Y, int Width, int Height)
{
    /// <summary>The borders that keep their size when the sprite is stretched.</summary>
    public Borders Borders { get; init; }

    /// <summary>
    /// The point of the sprite that is placed at the object's position, from (0, 0) at the bottom left to (1, 1) at the top right.
    /// </summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>
    /// The next part of the same picture, or null. The pivots of all parts mark the same point of the picture. Widgets only draw the first part.
    /// </summary>
    public Sprite? Rest { get; init; }

    public Vector2 Size => new(Width, Height);

    /// <summary>The bottom left and top right corners in world units, relative to the pivot.</summary>
    public (Vector2 Min, Vector2 Max) Place => (-Pivot * Size / PixelsPerUnit, (Vector2.One - Pivot) * Size / PixelsPerUnit);

    /// <summary>The top left and bottom right corners, as fractions of the texture.</summary>
    public (Vector2 From, Vector2 To) Area
    {
        get
        {
            var pixel = new Vector2(1f / Texture.Width, 1f / Texture.Height);
            return (new Vector2(X, Y) * pixel, new Vector2(X + Width, Y + Height) * pixel);
        }
    }
}
