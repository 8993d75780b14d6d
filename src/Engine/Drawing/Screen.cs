using System.Numerics;

namespace Engine;

/// <summary>
/// The area of the window in which the game is drawn, in pixels. Never empty, because a minimised window keeps its last size.
/// </summary>
public sealed class Screen(World world)
{
    public World World { get; } = world;
    public int Width { get; private set; } = 1920;
    public int Height { get; private set; } = 1080;
    public Vector2 Size => new(Width, Height);

    /// <summary>The number of the last frame before the window got its current size.</summary>
    internal long ResizedAfter { get; private set; } = -1;

    /// <summary>Raised after the window size has changed.</summary>
    public event Action? Resized;

    public void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (Width, Height)) return;
        (Width, Height) = (width, height);
        ResizedAfter = World.Clock.Frame;
        Resized?.Invoke();
    }
}
