using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>The cells of a range that are on the board. Their order matters, because callers take the first of equally good cells.</summary>
public struct GridRange
{
    private readonly GridPos center;
    private readonly GridPos low;
    private readonly GridPos high;
    private readonly int? steps;
    private GridPos at;

    /// <param name="range">For a cross, the greatest number of steps from the centre. For a square, its width.</param>
    public GridRange(AttackRangeType type, GridPos center, int range, int width, int depth)
    {
        this.center = center;
        steps = type == AttackRangeType.Cross ? range : null;
        var (below, above) = type switch
        {
            AttackRangeType.Cross => (range, range),
            AttackRangeType.Square => (range / 2, range - range / 2 - 1),
            _ => (0, -1),
        };
        low = new(Math.Max(0, center.X - below), Math.Max(0, center.Z - below));
        high = new(Math.Min(width - 1, center.X + above), Math.Min(depth - 1, center.Z + above));
        at = low with { Z = low.Z - 1 };
    }

    public readonly GridPos Current => at;

    public readonly GridRange GetEnumerator() => this;

    public bool MoveNext()
    {
        do at = at.Z < high.Z ? at with { Z = at.Z + 1 } : new(at.X + 1, low.Z);
        while (at.X <= high.X && !Holds(at));
        return at.X <= high.X && low.Z <= high.Z;
    }

    private readonly bool Holds(GridPos cell) =>
        // The centre isn't part of a cross.
        steps == null || (cell != center && Math.Abs(cell.X - center.X) + Math.Abs(cell.Z - center.Z) <= steps);
}
