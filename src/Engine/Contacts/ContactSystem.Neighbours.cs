using System.Numerics;

namespace Engine;

/// <summary>The search for the few pairs of colliders that are close enough to need an exact test.</summary>
public sealed partial class ContactSystem
{
    private readonly List<Area> areas = [];
    private readonly List<(Collider, Collider)> neighbours = [];

    /// <summary>Collects the pairs of areas that overlap.</summary>
    private void FindNeighbours()
    {
        areas.Clear();
        neighbours.Clear();
        foreach (var collider in colliders) AddArea(collider);
        areas.Sort();
        for (var i = 0; i < areas.Count; i++)
        {
            var area = areas[i];
            // The areas are sorted by their left edges, so stop at the first area that begins after this one ends.
            for (var j = i + 1; j < areas.Count && areas[j].Min.X <= area.Max.X; j++)
                if (areas[j].Min.Y <= area.Max.Y && areas[j].Max.Y >= area.Min.Y)
                    neighbours.Add((area.Collider, areas[j].Collider));
        }
    }

    /// <summary>Adds the area that the collider has passed through since its last test.</summary>
    private void AddArea(Collider collider)
    {
        collider.CollectShapes();
        if (collider.Shapes.Count == 0) return;
        var way = collider.TestedAt is { } from ? from - Place(collider) : Vector2.Zero;
        var (min, max) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
        foreach (var shape in collider.Shapes)
        {
            var reach = new Vector2(shape.Reach);
            min = Vector2.Min(min, Vector2.Min(shape.Center, shape.Center + way) - reach);
            max = Vector2.Max(max, Vector2.Max(shape.Center, shape.Center + way) + reach);
        }

        areas.Add(new(collider, min, max));
    }

    private readonly record struct Area(Collider Collider, Vector2 Min, Vector2 Max) : IComparable<Area>
    {
        public int CompareTo(Area other) => Min.X.CompareTo(other.Min.X);
    }
}
