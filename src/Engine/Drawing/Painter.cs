using System.Numerics;

namespace Engine;

/// <summary>Collects quads and hands them to the graphics device in as few calls as their order allows.</summary>
public sealed class Painter(IGraphics graphics)
{
    private const int MostQuads = 4096;
    private readonly Vertex[] vertices = new Vertex[MostQuads * 4];
    private readonly Stack<ClipArea?> clips = new();
    private int used;
    private Texture? texture;
    private Shading shading;
    private ClipArea? clip;

    /// <summary>Turns world points into screen pixels; set by the camera that draws.</summary>
    public Matrix3x2 View { get; set; } = Matrix3x2.Identity;

    /// <summary>Bit n: the camera that draws sees layer n.</summary>
    public int LayerMask { get; set; } = ~0;

    /// <summary>Calls to the device since <see cref="Begin"/>.</summary>
    public int DrawCalls { get; private set; }

    public void Begin(Color background)
    {
        DrawCalls = 0;
        graphics.Clear(background);
    }

    /// <summary>Draws a sprite around its pivot, in units of its pixels per unit.</summary>
    public void Sprite(Sprite sprite, in Matrix3x2 toWorld, Color color, Shading how = Shading.Normal)
    {
        var size = sprite.Size / sprite.PixelsPerUnit;
        var min = -sprite.Pivot * size;
        Rectangle(sprite.Texture, new(sprite.X, sprite.Y), new(sprite.X + sprite.Width, sprite.Y + sprite.Height),
            min, min + size, toWorld, color.Packed, how);
    }

    /// <summary>Draws the sprite's picture on squares with sides of 1 unit, around the origin of each matrix.</summary>
    public void Squares(Sprite sprite, ReadOnlySpan<Matrix3x2> toWorld, Shading how = Shading.Normal)
    {
        var from = new Vector2(sprite.X, sprite.Y);
        foreach (ref readonly var one in toWorld)
            Rectangle(sprite.Texture, from, from + sprite.Size, new(-0.5f), new(0.5f), one, Color.White.Packed, how);
    }

    /// <summary>Draws texture pixels (y down) from <paramref name="from"/> to <paramref name="to"/> into the local
    /// rectangle (y up) from <paramref name="min"/> to <paramref name="max"/>.</summary>
    public void Rectangle(Texture source, Vector2 from, Vector2 to, Vector2 min, Vector2 max, in Matrix3x2 toWorld,
        uint color, Shading how = Shading.Normal)
    {
        // A colour without alpha covers nothing: it is added, and needs no call of its own.
        if (how == Shading.Additive) (color, how) = (color & 0x00FFFFFF, Shading.Normal);
        var matrix = toWorld * View;
        var pixel = new Vector2(1f / source.Width, 1f / source.Height);
        var (u, v) = (from * pixel, to * pixel);
        var quad = Quad(source, how);
        quad[0] = new() { Position = Vector2.Transform(new(min.X, max.Y), matrix), Texture = u, Color = color };
        quad[1] = new() { Position = Vector2.Transform(max, matrix), Texture = new(v.X, u.Y), Color = color };
        quad[2] = new() { Position = Vector2.Transform(new(max.X, min.Y), matrix), Texture = v, Color = color };
        quad[3] = new() { Position = Vector2.Transform(min, matrix), Texture = new(u.X, v.Y), Color = color };
    }

    /// <summary>Room for one quad of the caller's own; its positions must already be screen pixels.</summary>
    public Span<Vertex> Quad(Texture source, Shading how = Shading.Normal)
    {
        if (source != texture || how != shading || used == vertices.Length)
        {
            Flush();
            (texture, shading) = (source, how);
        }

        used += 4;
        return vertices.AsSpan(used - 4, 4);
    }

    /// <summary>Draws finished quads, four vertices each, with positions in screen pixels.</summary>
    public void Quads(Texture source, Shading how, ReadOnlySpan<Vertex> prepared)
    {
        while (prepared.Length > 0)
        {
            if (source != texture || how != shading || used == vertices.Length)
            {
                Flush();
                (texture, shading) = (source, how);
            }

            var count = Math.Min(prepared.Length, vertices.Length - used);
            prepared[..count].CopyTo(vertices.AsSpan(used));
            used += count;
            prepared = prepared[count..];
        }
    }

    /// <summary>Draws only inside the area, and inside the areas pushed before it.</summary>
    public void PushClip(ClipArea area)
    {
        Flush();
        clips.Push(clip);
        clip = clip is { } outer ? outer.Intersect(area) : area;
    }

    public void PopClip()
    {
        Flush();
        clip = clips.Pop();
    }

    public void Flush()
    {
        if (used == 0) return;
        graphics.DrawQuads(texture!, shading, clip, vertices, used / 4);
        DrawCalls++;
        used = 0;
    }
}
