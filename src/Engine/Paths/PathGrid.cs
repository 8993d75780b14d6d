using System.Numerics;

namespace Engine;

/// <summary>
/// A cell of the grid. Its centre is rounded to thousandths of a world unit, so that positions can be compared for equality.
/// </summary>
public sealed class GridNode(int x, int z, int thousandthsX, int thousandthsY)
{
    public int X { get; } = x;
    public int Z { get; } = z;
    public bool IsWalkable { get; set; } = true;
    public Vector3 Position { get; } = new(thousandthsX / 1000f, thousandthsY / 1000f, 0);

    public override string ToString() => $"({X}, {Z})";
}

/// <summary>A grid of cells for path finding. Its x and z axes are the x and y axes of the world.</summary>
public sealed class PathGrid : Component
{
    private readonly List<Collider> obstacles = [];
    private readonly Queue<int> open = new();
    private GridNode[]? nodes;
    private int[] cameFrom = [];

    public int Width { get; set => Change(ref field, value); }
    public int Depth { get; set => Change(ref field, value); }

    /// <summary>The side length of a cell, in world units.</summary>
    public float NodeSize { get; set => Change(ref field, value); } = 1;

    public Vector2 Center { get; set => Change(ref field, value); }

    /// <summary>The cells of the grid. The same objects are used until the size or position of the grid changes.</summary>
    public IReadOnlyList<GridNode> Nodes => Cells;

    private GridNode[] Cells => nodes ??= MakeNodes();

    private Vector2 Corner => Center - new Vector2(Width, Depth) * NodeSize / 2;

    /// <summary>
    /// Makes all cells walkable except those with a visible obstacle. This also frees cells that units have marked as unwalkable.
    /// </summary>
    public void Scan()
    {
        foreach (var node in Cells) node.IsWalkable = !HasObstacle(node.Position);
    }

    public GridNode? NodeAt(int x, int z) => x < 0 || z < 0 || x >= Width || z >= Depth ? null : Cells[z * Width + x];

    /// <summary>Converts a world point to grid coordinates. Rounding the coordinates down gives the indices of the cell.</summary>
    public Vector2 ToGrid(Vector3 point) => (new Vector2(point.X, point.Y) - Corner) / NodeSize;

    /// <summary>Returns the cell that is nearest to a point inside or outside the grid, or null if no cell is suitable.</summary>
    public GridNode? Nearest(Vector3 point, bool walkableOnly = false)
    {
        GridNode? best = null;
        var bestDistance = float.PositiveInfinity;
        foreach (var node in Cells)
        {
            if (walkableOnly && !node.IsWalkable) continue;
            var distance = Vector3.DistanceSquared(node.Position, point with { Z = 0 });
            if (distance >= bestDistance) continue;
            (best, bestDistance) = (node, distance);
        }

        return best;
    }

    /// <summary>
    /// Finds the shortest path without diagonal steps. The first cell may be unwalkable, because the searching unit usually stands on it.
    /// </summary>
    public bool TryFindPath(GridNode from, GridNode to, List<GridNode> path)
    {
        path.Clear();
        path.EnsureCapacity(Width + Depth);
        if (!to.IsWalkable && from != to) return false;
        Array.Fill(cameFrom, -1);
        open.Clear();
        var (start, goal) = (Index(from), Index(to));
        cameFrom[start] = start;
        open.Enqueue(start);
        // The search order is fixed, so the same path is always chosen if several are equally short.
        while (cameFrom[goal] < 0 && open.TryDequeue(out var at)) Spread(at);
        if (cameFrom[goal] < 0) return false;
        for (var at = goal; at != start; at = cameFrom[at]) path.Add(Cells[at]);
        path.Add(from);
        path.Reverse();
        return true;
    }

    private void Change<T>(ref T value, T next)
    {
        value = next;
        nodes = null;
    }

    private GridNode[] MakeNodes()
    {
        var made = new GridNode[Width * Depth];
        cameFrom = new int[made.Length];
        for (var i = 0; i < made.Length; i++)
        {
            var (x, z) = (i % Width, i / Width);
            var place = (Corner + new Vector2(x + 0.5f, z + 0.5f) * NodeSize) * 1000;
            made[i] = new GridNode(x, z, (int)MathF.Round(place.X), (int)MathF.Round(place.Y));
        }

        return made;
    }

    private void Spread(int at)
    {
        var node = Cells[at];
        Visit(at, node.X, node.Z - 1);
        Visit(at, node.X + 1, node.Z);
        Visit(at, node.X, node.Z + 1);
        Visit(at, node.X - 1, node.Z);
    }

    private void Visit(int from, int x, int z)
    {
        if (NodeAt(x, z) is not { IsWalkable: true } next || cameFrom[Index(next)] >= 0) return;
        cameFrom[Index(next)] = from;
        open.Enqueue(Index(next));
    }

    private int Index(GridNode node) => node.Z * Width + node.X;

    private bool HasObstacle(Vector3 center)
    {
        obstacles.Clear();
        // Use less than the cell size, so that an obstacle that exactly fills a neighbouring cell doesn't touch this cell.
        var size = new Vector2(NodeSize * 0.9f);
        World.Service<ContactSystem>().OverlapBox(new(center.X, center.Y), size, 0, 1 << Layers.Obstacle, obstacles);
        return obstacles.Count > 0;
    }
}
