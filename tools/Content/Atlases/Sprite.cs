using Engine;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>A sprite that hasn't been drawn yet. Draw gets a canvas whose origin is the top left corner of the sprite.</summary>
public sealed record Sprite(string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    public Borders Border { get; init; }

    /// <summary>The point of the sprite that is drawn at the object's position, from (0, 0) at the bottom left to (1, 1).</summary>
    public SKPoint Pivot { get; init; } = new(.5f, .5f);

    /// <summary>Whether the sprite is only used in the world and not in widgets. Large sprites of this kind are stored in parts.</summary>
    public bool StandsInWorld { get; init; }
}

/// <summary>The contents of an atlas that hasn't been drawn yet.</summary>
/// <param name="Inputs">The files that the atlas depends on. This set must be thread-safe, because sprites are drawn in parallel.</param>
public sealed record AtlasPlan(string Name, float PixelsPerUnit, IReadOnlyList<Sprite> Sprites, InputSet Inputs);
