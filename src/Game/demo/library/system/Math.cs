using System.Numerics;

namespace Brenmoor.System;

public static class Math
{
    /// <summary>Returns the greater value, or the second one if both are equal.</summary>
    public static T Max<T>(T a, T b) where T : IComparable<T> => a.CompareTo(b) > 0 ? a : b;

    /// <summary>Returns the smaller value, or the second one if both are equal.</summary>
    public static T Min<T>(T a, T b) where T : IComparable<T> => a.CompareTo(b) < 0 ? a : b;

    /// <summary>Returns a point on a Bézier curve. The curve starts at t = 0, ends at t = 1, and continues beyond these values.</summary>
    public static Vector2 CalcBezierPoint(Vector2 p0, Vector2 p1, Vector2 p2, float t)
    {
        var s = 1 - t;
        return s * s * p0 + 2 * s * t * p1 + t * t * p2;
    }

    public static Vector3 CalcBezierPoint(Vector3 p0, Vector3 p1, Vector3 p2, float t)
    {
        var s = 1 - t;
        return s * s * p0 + 2 * s * t * p1 + t * t * p2;
    }

    public static Vector2 CalcBezierPoint(Vector2 p0, Vector2 p1, Vector2 p2, Vector2 p3, float t)
    {
        var s = 1 - t;
        return s * s * s * p0 + 3 * s * s * t * p1 + 3 * s * t * t * p2 + t * t * t * p3;
    }

    public static Vector3 CalcBezierPoint(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3, float t)
    {
        var s = 1 - t;
        return s * s * s * p0 + 3 * s * s * t * p1 + 3 * s * t * t * p2 + t * t * t * p3;
    }
}
