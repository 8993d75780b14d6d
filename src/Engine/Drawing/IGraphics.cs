using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Screen pixels with y upward, texture coordinates from 0 to 1, colour as <see cref="Color.Packed"/>.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector2 Position;
    public Vector2 Texture;
    public uint Color;
}

public enum Shading { Normal, GreyScale, Additive }

/// <summary>Screen pixels with y upward.</summary>
public readonly record struct ClipArea(int X, int Y, int Width, int Height)
{
    public ClipArea Intersect(ClipArea other)
    {
        var (x, y) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        return new(x, y, Math.Max(0, Math.Min(X + Width, other.X + other.Width) - x), Math.Max(0, Math.Min(Y + Height, other.Y + other.Height) - y));
    }
}

/// <summary>The graphics device. Everything that is seen comes down to textured quads.</summary>
public interface IGraphics
{
    void Clear(Color color);

    /// <summary>The first vertices of an array that is reused: four a quad, in the order top left, top right, bottom
    /// right, bottom left.</summary>
    void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads);
}
