using System.Numerics;

namespace Engine;

/// <summary>The exact test of two colliders.</summary>
public sealed partial class ContactSystem
{
    private readonly List<Shape> ownShapes = [];
    private readonly List<Shape> otherShapes = [];

    private Collider? FindTouch(Collider own, SceneObject on)
    {
        foreach (var other in colliders)
            if (other.Object == on && MayTouch(own, other) && Touches(own, other)) return other;
        return null;
    }

    private static bool MayTouch(Collider own, Collider other) =>
        own.Object != other.Object && own.Includes(other) && other.Includes(own);

    private bool Touches(Collider own, Collider other) => TouchAt(own, other, Vector2.Zero);

    /// <summary>Share of the other's way since its last test at which it first touches. A fast projectile
    /// must not jump over anybody.</summary>
    private float? TouchOnTheWay(Collider own, Collider other)
    {
        if (other.TestedAt is not { } from || from == Place(other)) return Touches(own, other) ? 1 : null;
        var way = Place(other) - from;
        var thickness = Collect(own, ownShapes) + Collect(other, otherShapes);
        if (thickness <= 0) return null;
        var steps = Math.Clamp((int)MathF.Ceiling(way.Length() / (thickness / 4)), 1, 64);
        for (var i = 1; i <= steps; i++)
            if (AnyOverlap(-way * (1 - i / (float)steps))) return i / (float)steps;
        return null;
    }

    private bool TouchAt(Collider own, Collider other, Vector2 moved)
    {
        Collect(own, ownShapes);
        Collect(other, otherShapes);
        return AnyOverlap(moved);
    }

    private bool AnyOverlap(Vector2 moved)
    {
        foreach (var own in ownShapes)
            foreach (var other in otherShapes)
                if (own.Overlaps(other.MovedBy(moved))) return true;
        return false;
    }

    /// <summary>Returns the thickness of the thinnest shape.</summary>
    private static float Collect(Collider collider, List<Shape> shapes)
    {
        shapes.Clear();
        collider.CollectShapes(shapes);
        var thinnest = float.PositiveInfinity;
        foreach (var shape in shapes) thinnest = Math.Min(thinnest, shape.Thickness);
        return shapes.Count == 0 ? 0 : thinnest;
    }

    private static Vector2 Place(Collider collider) => new(collider.Object.Position.X, collider.Object.Position.Y);
}
