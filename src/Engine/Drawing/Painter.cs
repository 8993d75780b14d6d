using System.Numerics;

namespace Engine;

/// <summary>Collects quads and draws them in as few calls to the graphics device as their order allows.</summary>
public sealed class Painter(IGraphics graphics)
{
    private const int MostQuads = 4096;
    private readonly Vertex[] vertices = new Vertex[MostQuads * 4];
    private readonly Stack<ClipArea?> clips = new();
    private int used;
    private Texture? texture;
    private Shading shading;
    private ClipArea? clip;

    /// <summary>The matrix that transforms world points into screen pixels. The renderer sets it for each camera.</summary>
    public Matrix3x2 View { get; set; } = Matrix3x2.Identity;

    /// <summary>A bit mask of the layers that the current camera draws.</summary>
    public int LayerMask { get; set; } = ~0;

    /// <summary>The colour of the scene's lights. The colours of lit objects are multiplied by it.</summary>
    public Color Light { get; set; } = Color.White;

    public FirstSight FirstSight { get => graphics.FirstSight; set => graphics.FirstSight = value; }

    /// <summary>Whether a picture was missing or still fading in when the last frame was drawn.</summary>
    public bool IsIncomplete => graphics.IsIncomplete;

    /// <summary>The number of calls to the graphics device since <see cref="Begin"/>.</summary>
    public int DrawCalls { get; private set; }

    /// <inheritdoc cref="IGraphics.Prepare"/>
    public bool Prepare(Texture source) => graphics.Prepare(source);

    public void Begin(Color background)
    {
        DrawCalls = 0;
        graphics.Clear(background);
    }

    /// <summary>Draws a sprite with its pivot at the origin of the matrix. The size depends on the sprite's pixels per unit.</summary>
    public void Sprite(Sprite sprite, in Matrix3x2 toWorld, Color color, Shading how = Shading.Normal)
    {
        for (var part = sprite; part != null; part = part.Rest)
        {
            var (min, max) = part.Place;
            Rectangle(part, min, max, toWorld, color.PackedFor(how), how);
        }
    }

    /// <summary>Draws the sprite once for each matrix, as a square with sides of 1 unit around the origin of the matrix.</summary>
    public void Squares(Sprite sprite, ReadOnlySpan<Matrix3x2> toWorld)
    {
        foreach (ref readonly var one in toWorld) Rectangle(sprite, new(-0.5f), new(0.5f), one, Color.White.Packed);
    }

    /// <summary>
    /// Draws the sprite in the local rectangle from <paramref name="min"/> to <paramref name="max"/>, with y pointing up.
    /// </summary>
    public void Rectangle(Sprite sprite, Vector2 min, Vector2 max, in Matrix3x2 toWorld, uint color, Shading how = Shading.Normal)
    {
        var (from, to) = sprite.Area;
        Vertex.Fill(Quad(sprite.Texture, how), from, to, min, max, toWorld * View, color);
    }

    /// <summary>Adds a quad and returns its vertices, which the caller must fill. Their positions are in screen pixels.</summary>
    public Span<Vertex> Quad(Texture source, Shading how = Shading.Normal)
    {
        if (how == Shading.Additive) how = Shading.Normal;
        if (source != texture || how != shading || used == vertices.Length)
        {
            Flush();
            (texture, shading) = (source, how);
        }

        used += 4;
        return vertices.AsSpan(used - 4, 4);
    }

    /// <summary>Draws quads whose vertices are already in screen pixels. Each quad has four vertices.</summary>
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

    /// <summary>
    /// Clips all drawing to this area until <see cref="PopClip"/> is called. Areas that were pushed before stay in effect.
    /// </summary>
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
