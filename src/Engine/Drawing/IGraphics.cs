using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A corner of a quad: the position in screen pixels with y pointing up, the texture coordinates from 0 to 1, and the packed colour.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector2 Position;
    public Vector2 Texture;
    public uint Color;

    /// <summary>Fills a quad so that it shows a part of a texture.</summary>
    /// <param name="from">The top left corner of the part, as a fraction of the texture's size.</param>
    /// <param name="to">The bottom right corner of the part.</param>
    /// <param name="min">The bottom left corner of the quad, in local units with y pointing up.</param>
    /// <param name="max">The top right corner of the quad.</param>
    public static void Fill(Span<Vertex> quad, Vector2 from, Vector2 to, Vector2 min, Vector2 max, in Matrix3x2 toScreen, uint color)
    {
        quad[0] = new() { Position = Vector2.Transform(new(min.X, max.Y), toScreen), Texture = from, Color = color };
        quad[1] = new() { Position = Vector2.Transform(max, toScreen), Texture = new(to.X, from.Y), Color = color };
        quad[2] = new() { Position = Vector2.Transform(new(max.X, min.Y), toScreen), Texture = to, Color = color };
        quad[3] = new() { Position = Vector2.Transform(min, toScreen), Texture = new(from.X, to.Y), Color = color };
    }

    /// <summary>Makes the vertex more transparent. All four bytes are multiplied, because the colour is premultiplied by alpha.</summary>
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

    /// <summary>
    /// Adds the colour to the background. Graphics devices never receive this value, because <see cref="Color.PackedFor"/> implements it
    /// with normal shading.
    /// </summary>
    Additive,
}

/// <summary>A rectangle on the screen, in pixels with y pointing up.</summary>
public readonly record struct ClipArea(int X, int Y, int Width, int Height)
{
    /// <summary>Returns the screen area that a local rectangle covers, rounded to whole pixels.</summary>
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

/// <summary>What happens if a frame needs pictures that haven't been loaded yet.</summary>
public enum FirstSight
{
    /// <summary>The frame waits until all its pictures have been loaded.</summary>
    Waited,

    /// <summary>The frame is drawn without the missing pictures. Each picture fades in after it has been loaded.</summary>
    FadesIn,

    /// <summary>
    /// The screen is covered, for example by the loading window, so pictures don't fade in, and loading may take more time per frame.
    /// </summary>
    Covered,
}

/// <summary>The graphics device. Everything is drawn as textured quads.</summary>
public interface IGraphics
{
    FirstSight FirstSight { get => FirstSight.Waited; set { } }

    /// <summary>Whether any picture that was drawn since the last call to <see cref="Clear"/> was missing or still fading in.</summary>
    bool IsIncomplete => false;

    /// <summary>Starts loading a texture that will be drawn soon. Loading is spread over several frames.</summary>
    /// <returns>True if the whole texture has been loaded.</returns>
    bool Prepare(Texture texture) => true;

    void Clear(Color color);

    /// <summary>Draws the first quads of an array.</summary>
    /// <param name="vertices">
    /// Four per quad: top left, top right, bottom right, bottom left. The caller reuses the array, so it must not be kept.
    /// </param>
    void DrawQuads(Texture texture, Shading shading, ClipArea? clip, Vertex[] vertices, int quads);
}
