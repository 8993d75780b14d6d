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

    /// <summary>Shows a piece of a texture, given in shares of it with y downward, in a rectangle with y upward.</summary>
    public static void Fill(Span<Vertex> quad, Vector2 from, Vector2 to, Vector2 min, Vector2 max, in Matrix3x2 toScreen, uint color)
    {
        quad[0] = new() { Position = Vector2.Transform(new(min.X, max.Y), toScreen), Texture = from, Color = color };
        quad[1] = new() { Position = Vector2.Transform(max, toScreen), Texture = new(to.X, from.Y), Color = color };
        quad[2] = new() { Position = Vector2.Transform(new(max.X, min.Y), toScreen), Texture = to, Color = color };
        quad[3] = new() { Position = Vector2.Transform(min, toScreen), Texture = new(from.X, to.Y), Color = color };
    }

    /// <summary>All four bytes of the colour, since it is multiplied by alpha.</summary>
    public void Fade(float alpha)
    {
        var share = (uint)(alpha * 256);
        Color = ((Color & 0xFF00FF) * share >> 8 & 0xFF00FF) | ((Color >> 8 & 0xFF00FF) * share & 0xFF00FF00);
    }
}

public enum Shading
{
    Normal,
    GreyScale,

    /// <summary>Light that is added to what lies behind. See <see cref="Color.PackedFor"/>; a device never meets it.</summary>
    Additive,
}

/// <summary>Screen pixels with y upward.</summary>
public readonly record struct ClipArea(int X, int Y, int Width, int Height)
{
    /// <summary>Around a rectangle that the matrix takes to the screen, to the nearest pixels.</summary>
    public static ClipArea Of(Vector2 min, Vector2 max, in Matrix3x2 toScreen)
    {
        var (a, b) = (Vector2.Transform(min, toScreen), Vector2.Transform(max, toScreen));
        var (x, y) = ((int)MathF.Round(Math.Min(a.X, b.X)), (int)MathF.Round(Math.Min(a.Y, b.Y)));
        return new(x, y, (int)MathF.Round(Math.Max(a.X, b.X)) - x, (int)MathF.Round(Math.Max(a.Y, b.Y)) - y);
    }

    public ClipArea Intersect(ClipArea other)
    {
        var (x, y) = (Math.Max(X, other.X), Math.Max(Y, other.Y));
        return new(x, y, Math.Max(0, Math.Min(X + Width, other.X + other.Width) - x), Math.Max(0, Math.Min(Y + Height, other.Y + other.Height) - y));
    }
}

/// <summary>What a frame does about pictures that must be read before they can be drawn for the first time.</summary>
public enum FirstSight
{
    /// <summary>It waits: it is to be complete, however long that takes.</summary>
    Waited,

    /// <summary>It goes on without them; each fades in when it is there.</summary>
    FadesIn,

    /// <summary>It goes on without them too, but something covers the screen: nobody sees them come, and they may take more of each frame.</summary>
    Covered,
}

/// <summary>The graphics device. Everything that is seen comes down to textured quads.</summary>
public interface IGraphics
{
    FirstSight FirstSight { get => FirstSight.Waited; set { } }

    /// <summary>Since <see cref="Clear"/> a picture was missing, or not yet seen fully.</summary>
    bool IsIncomplete => false;

    /// <summary>Brings a texture before it is drawn, a piece in each frame.</summary>
    /// <returns>Whether all of it is there.</returns>
    bool Prepare(Texture texture) => true;

    void Clear(Color color);

    /// <summary>The first vertices of an array that is reused: four a quad, in the order top left, top right, bottom
    /// right, bottom left.</summary>
    void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads);
}
