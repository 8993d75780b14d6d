using System.Numerics;

namespace Engine;

/// <summary>Queries for active colliders. The colliders that were found are added to the caller's list, oldest first.</summary>
public sealed partial class ContactSystem
{
    public void OverlapCircle(Vector2 center, float radius, int layerMask, List<Collider> found) =>
        Overlap(Shape.Circle(center, radius), layerMask, found);

    /// <summary>Finds the colliders that overlap a rotated box. The angle is in degrees, counter-clockwise.</summary>
    public void OverlapBox(Vector2 center, Vector2 size, float angle, int layerMask, List<Collider> found) =>
        Overlap(Shape.Box(center, size, angle), layerMask, found);

    public void OverlapPoint(Vector2 point, int layerMask, List<Collider> found) =>
        Overlap(Shape.Circle(point, 1e-5f), layerMask, found);

    private void Overlap(in Shape area, int layerMask, List<Collider> found)
    {
        foreach (var collider in colliders)
        {
            if ((layerMask >> collider.Object.Layer & 1) == 0) continue;
            collider.CollectShapes();
            foreach (var shape in collider.Shapes)
            {
                if (!area.Overlaps(shape)) continue;
                found.Add(collider);
                break;
            }
        }
    }
}
