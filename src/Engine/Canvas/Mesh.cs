using System.Numerics;

namespace Engine.UI;

/// <summary>Finished quads of one widget, kept until something about it changes. Positions are screen pixels.</summary>
public sealed class Mesh
{
    private readonly List<Run> runs = [];
    private Vertex[] vertices = new Vertex[4];
    private int used;

    /// <summary>Turns the widget's own points into screen pixels.</summary>
    public Matrix3x2 ToScreen { get; private set; }

    /// <summary>Of the widget and all groups around it.</summary>
    public float Alpha { get; private set; }

    public void Begin(in Matrix3x2 toScreen, float alpha)
    {
        (ToScreen, Alpha) = (toScreen, alpha);
        runs.Clear();
        used = 0;
    }

    /// <summary>A piece of a texture, in shares of it, in a rectangle of the widget's own space (y upward).</summary>
    public void Add(Texture texture, Vector2 from, Vector2 to, Vector2 min, Vector2 max, uint color)
    {
        var quad = Add(texture);
        quad[0] = new() { Position = Vector2.Transform(new(min.X, max.Y), ToScreen), Texture = from, Color = color };
        quad[1] = new() { Position = Vector2.Transform(max, ToScreen), Texture = new(to.X, from.Y), Color = color };
        quad[2] = new() { Position = Vector2.Transform(new(max.X, min.Y), ToScreen), Texture = to, Color = color };
        quad[3] = new() { Position = Vector2.Transform(min, ToScreen), Texture = new(from.X, to.Y), Color = color };
    }

    /// <summary>Room for one quad, its positions in screen pixels.</summary>
    public Span<Vertex> Add(Texture texture)
    {
        if (used + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        if (runs.Count == 0 || runs[^1].Texture != texture) runs.Add(new(texture, used));
        used += 4;
        return vertices.AsSpan(used - 4, 4);
    }

    internal void Draw(Painter painter, Shading shading)
    {
        for (var i = 0; i < runs.Count; i++)
        {
            var end = i + 1 < runs.Count ? runs[i + 1].Start : used;
            painter.Quads(runs[i].Texture, shading, vertices.AsSpan(runs[i].Start, end - runs[i].Start));
        }
    }

    internal Mesh Copy()
    {
        var copy = new Mesh { vertices = vertices[..used], used = used, ToScreen = ToScreen, Alpha = Alpha };
        copy.runs.AddRange(runs);
        return copy;
    }

    /// <summary>Scales about a point of the screen and fades; for a copy that nobody else draws.</summary>
    internal void Shrink(Vector2 middle, float scale, float alpha)
    {
        foreach (ref var vertex in vertices.AsSpan(0, used))
        {
            vertex.Position = middle + (vertex.Position - middle) * scale;
            vertex.Color = Fade(vertex.Color, alpha);
        }
    }

    /// <summary>All four bytes, since colours are multiplied by alpha.</summary>
    private static uint Fade(uint color, float alpha)
    {
        var share = (uint)(alpha * 256);
        return ((color & 0xFF00FF) * share >> 8 & 0xFF00FF) | ((color >> 8 & 0xFF00FF) * share & 0xFF00FF00);
    }

    private readonly record struct Run(Texture Texture, int Start);
}
