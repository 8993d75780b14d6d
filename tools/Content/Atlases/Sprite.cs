using Engine;
using SkiaSharp;

namespace Karvex.Tools.Content.Atlases;

/// <summary>A sprite still to be drawn. Draw gets a canvas whose origin is the sprite's top left corner.</summary>
public sealed record Sprite(string Name, int Width, int Height, Action<SKCanvas> Draw)
{
    public Borders Border { get; init; }

    /// <summary>The point on the object's position: 0 to 1, from the bottom left corner.</summary>
    public SKPoint Pivot { get; init; } = new(.5f, .5f);

    /// <summary>No widget shows it: a large one may be kept in parts.</summary>
    public bool StandsInWorld { get; init; }
}

/// <summary>What an atlas is made of.</summary>
/// <param name="Inputs">Every file that it depends on; filled while the sprites are drawn, so it must allow parallel use.</param>
public sealed record AtlasPlan(string Name, float PixelsPerUnit, IReadOnlyList<Sprite> Sprites, InputSet Inputs);
