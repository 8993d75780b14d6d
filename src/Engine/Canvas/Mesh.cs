using System.Numerics;

namespace Engine.UI;

/// <summary>The cached quads of a widget. Positions are in screen pixels.</summary>
public sealed class Mesh
{
    private readonly List<MeshRun> runs = [];
    private Vertex[] vertices = new Vertex[4];
    private int used;

    internal IReadOnlyList<MeshRun> Runs => runs;

    /// <summary>The matrix that transforms the widget's local points into screen pixels.</summary>
    public Matrix3x2 ToScreen { get; private set; }

    /// <summary>
    /// The combined alpha of all groups and effects that apply to the widget. The alpha of the widget's own colour isn't included.
    /// </summary>
    public float Alpha { get; private set; }

    public void Begin(in Matrix3x2 toScreen, float alpha)
    {
        (ToScreen, Alpha) = (toScreen, alpha);
        runs.Clear();
        used = 0;
    }

    /// <summary>Adds a quad that shows a part of a texture. <see cref="Vertex.Fill"/> explains the coordinates.</summary>
    public void Add(Texture texture, Vector2 from, Vector2 to, Vector2 min, Vector2 max, uint color) =>
        Vertex.Fill(Add(texture), from, to, min, max, ToScreen, color);

    /// <summary>Adds a quad and returns its vertices, which the caller must fill. Their positions are in screen pixels.</summary>
    public Span<Vertex> Add(Texture texture)
    {
        if (used + 4 > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        if (runs.Count == 0 || runs[^1].Texture != texture) runs.Add(new(texture, used, default, default));
        used += 4;
        return vertices.AsSpan(used - 4, 4);
    }

    /// <summary>Must be called after the last quad was added. Computes the bounds of the quads.</summary>
    internal void End()
    {
        for (var i = 0; i < runs.Count; i++)
        {
            var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (ref readonly var vertex in VerticesOf(i))
                (min, max) = (Vector2.Min(min, vertex.Position), Vector2.Max(max, vertex.Position));
            runs[i] = runs[i] with { Min = min, Max = max };
        }
    }

    internal ReadOnlySpan<Vertex> VerticesOf(int run)
    {
        var end = run + 1 < runs.Count ? runs[run + 1].Start : used;
        return vertices.AsSpan(runs[run].Start, end - runs[run].Start);
    }

    internal void Draw(Painter painter, Shading shading)
    {
        for (var i = 0; i < runs.Count; i++) painter.Quads(runs[i].Texture, shading, VerticesOf(i));
    }

    internal Mesh Copy()
    {
        var copy = new Mesh { vertices = vertices[..used], used = used, ToScreen = ToScreen, Alpha = Alpha };
        copy.runs.AddRange(runs);
        return copy;
    }

    /// <summary>
    /// Scales the quads around a point on the screen and fades them. Must only be called on a <see cref="Copy"/>, because it changes the
    /// cached quads.
    /// </summary>
    internal void Shrink(Vector2 middle, float scale, float alpha)
    {
        foreach (ref var vertex in vertices.AsSpan(0, used))
        {
            vertex.Position = middle + (vertex.Position - middle) * scale;
            vertex.Fade(alpha);
        }
    }
}

/// <summary>Consecutive quads of a mesh that share a texture, and the corners of the screen area that they cover.</summary>
internal readonly record struct MeshRun(Texture Texture, int Start, Vector2 Min, Vector2 Max);
