using System.Numerics;

namespace Engine;

/// <summary>A circle with a radius, or a rotated box with two half axes, in world units.</summary>
internal readonly record struct Shape(Vector2 Center, float Radius, Vector2 HalfX, Vector2 HalfY)
{
    public static Shape Circle(Vector2 center, float radius) => new(center, radius, Vector2.Zero, Vector2.Zero);

    public static Shape Box(Vector2 center, Vector2 size, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * (MathF.PI / 180));
        return new(center, 0, new Vector2(cos, sin) * size.X / 2, new Vector2(-sin, cos) * size.Y / 2);
    }

    /// <summary>The radius of a circle around the centre that contains the shape.</summary>
    public float Reach => Radius > 0 ? Radius : HalfX.Length() + HalfY.Length();

    /// <summary>The smallest extent of the shape. The movements of thin shapes are tested in shorter steps.</summary>
    public float Thickness => Radius > 0 ? 2 * Radius : 2 * Math.Min(HalfX.Length(), HalfY.Length());

    public Shape MovedBy(Vector2 way) => this with { Center = Center + way };

    public bool Overlaps(in Shape other)
    {
        var reach = Reach + other.Reach;
        if (Vector2.DistanceSquared(Center, other.Center) > reach * reach) return false;
        if (Radius > 0) return other.DistanceTo(Center) <= Radius;
        if (other.Radius > 0) return DistanceTo(other.Center) <= other.Radius;
        return !IsSplit(this, other) && !IsSplit(other, this);
    }

    private float DistanceTo(Vector2 point)
    {
        var way = point - Center;
        if (Radius > 0) return Math.Max(0, way.Length() - Radius);
        var nearest = Clamp(way, HalfX) + Clamp(way, HalfY);
        var rest = way - nearest;
        return rest.LengthSquared() < 1e-9f ? 0 : rest.Length();
    }

    private static Vector2 Clamp(Vector2 way, Vector2 half)
    {
        var square = half.LengthSquared();
        return square == 0 ? Vector2.Zero : half * Math.Clamp(Vector2.Dot(way, half) / square, -1, 1);
    }

    /// <summary>Whether one of the axes of <paramref name="box"/> separates the two boxes.</summary>
    private static bool IsSplit(in Shape box, in Shape other) =>
        IsSplitAlong(box.HalfX, box, other) || IsSplitAlong(box.HalfY, box, other);

    private static bool IsSplitAlong(Vector2 half, in Shape box, in Shape other)
    {
        var length = half.Length();
        if (length == 0) return false;
        var axis = half / length;
        var reach = length + MathF.Abs(Vector2.Dot(other.HalfX, axis)) + MathF.Abs(Vector2.Dot(other.HalfY, axis));
        return MathF.Abs(Vector2.Dot(other.Center - box.Center, axis)) > reach;
    }
}
