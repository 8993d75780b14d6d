/*
 * Builds a strip with one quad per segment whenever Draw is called. Edge finds the two border
 * points at a position, Along the texture coordinate there, and Corner turns both into a screen
 * vertex. Neighbouring quads share their border points, so bends leave no gaps.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws a textured line through several points in the world.</summary>
public sealed class LineRenderer : Component, IDrawable
{
    private Vector3[] positions = [];

    public Texture? Texture { get; set; }

    /// <summary>The width at the first point, in world units. <see cref="EndWidth"/> is the width at the last point.</summary>
    public float StartWidth { get; set; } = 0.1f;
    public float EndWidth { get; set; } = 0.1f;
    public Color Color { get; set; } = Color.White;
    public Shading Shading { get; set; } = Shading.Additive;

    /// <summary>The size of the texture part that is stretched along the line, as fractions of the texture's width and height.</summary>
    public Vector2 TextureScale { get; set; } = Vector2.One;
    public Vector2 TextureOffset { get; set; }

    public SortingLayer SortingLayer { get; set; } = SortingLayer.Projectile;
    public int SortingOrder { get; set; }

    public int PositionCount
    {
        get => positions.Length;
        // Existing points are kept up to the new length, and added ones start at zero.
        set => Array.Resize(ref positions, value);
    }

    public void SetPosition(int index, Vector3 position) => positions[index] = position;

    public Vector3 GetPosition(int index) => positions[index];

    public void Draw(Painter painter)
    {
        // Along and Edge divide by the number of points minus 1.
        if (Texture == null || positions.Length < 2) return;
        var (left, right) = Edge(0);
        for (var i = 1; i < positions.Length; i++)
        {
            var (nextLeft, nextRight) = Edge(i);
            var (u, v) = (Along(i - 1), Along(i));
            var (top, bottom) = (TextureOffset.Y, TextureOffset.Y + TextureScale.Y);
            var quad = painter.Quad(Texture, Shading);
            quad[0] = Corner(painter, left, u, top);
            quad[1] = Corner(painter, nextLeft, v, top);
            quad[2] = Corner(painter, nextRight, v, bottom);
            quad[3] = Corner(painter, right, u, bottom);
            (left, right) = (nextLeft, nextRight);
        }
    }

    /// <summary>
    /// Each segment gets an equal share of the texture, whatever its length: with 5 points, scale 2
    /// and offset 0, point 1 is at 0.5.
    /// </summary>
    private float Along(int index) => TextureOffset.X + TextureScale.X * index / (positions.Length - 1);

    private (Vector2 Left, Vector2 Right) Edge(int index)
    {
        // An inner point takes its direction from both neighbours. At the ends, the point itself
        // replaces the missing neighbour.
        var (from, to) = (positions[Math.Max(0, index - 1)], positions[Math.Min(positions.Length - 1, index + 1)]);
        var way = new Vector2(to.X - from.X, to.Y - from.Y);
        // Normalizing a zero vector would give NaN, so coinciding points get a vertical side.
        var side = way == Vector2.Zero ? Vector2.UnitY : Vector2.Normalize(new(-way.Y, way.X));
        // Half the interpolated width goes to each side: widths 0.1 and 0.3 give 0.1 at the middle
        // of 3 points.
        side *= (StartWidth + (EndWidth - StartWidth) * index / (positions.Length - 1)) / 2;
        var at = new Vector2(positions[index].X, positions[index].Y);
        return (at + side, at - side);
    }

    private Vertex Corner(Painter painter, Vector2 at, float u, float v) => new()
    {
        Position = Vector2.Transform(at, painter.View), Texture = new(u, v), Color = Color.PackedFor(Shading),
    };
}
