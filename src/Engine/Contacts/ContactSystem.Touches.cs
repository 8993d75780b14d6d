using System.Numerics;

namespace Engine;

/// <summary>The exact test for whether two colliders touch.</summary>
public sealed partial class ContactSystem
{
    private Collider? FindTouch(Collider own, SceneObject on)
    {
        foreach (var other in colliders)
            if (other.Object == on && MayTouch(own, other) && Touches(own, other)) return other;
        return null;
    }

    private static bool MayTouch(Collider own, Collider other) =>
        own.Object != other.Object && own.Includes(other) && other.Includes(own);

    private static bool Touches(Collider own, Collider other)
    {
        own.CollectShapes();
        other.CollectShapes();
        return AnyOverlap(own, other, Vector2.Zero);
    }

    /// <summary>
    /// Returns the time at which <paramref name="other"/> first touched <paramref name="own"/>, from 0 (the last test) to 1 (now), or null
    /// if they didn't touch. The shapes of both must be up to date.
    /// </summary>
    private static float? TouchOnTheWay(Collider own, Collider other)
    {
        if (other.TestedAt is not { } from || from == Place(other)) return AnyOverlap(own, other, Vector2.Zero) ? 1 : null;
        var way = Place(other) - from;
        var thickness = Thinnest(own) + Thinnest(other);
        if (thickness <= 0) return null;
        var steps = Math.Clamp((int)MathF.Ceiling(way.Length() / (thickness / 4)), 1, 64);
        // Test several positions on the way, so that fast projectiles don't pass through units.
        for (var i = 1; i <= steps; i++)
            if (AnyOverlap(own, other, -way * (1 - i / (float)steps))) return i / (float)steps;
        return null;
    }

    private static bool AnyOverlap(Collider own, Collider other, Vector2 moved)
    {
        foreach (var ownShape in own.Shapes)
            foreach (var otherShape in other.Shapes)
                if (ownShape.Overlaps(otherShape.MovedBy(moved))) return true;
        return false;
    }

    private static float Thinnest(Collider collider)
    {
        var thinnest = float.PositiveInfinity;
        foreach (var shape in collider.Shapes) thinnest = Math.Min(thinnest, shape.Thickness);
        return thinnest;
    }

    private static Vector2 Place(Collider collider) => new(collider.Object.Position.X, collider.Object.Position.Y);
}
