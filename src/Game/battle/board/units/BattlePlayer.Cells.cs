using System.Numerics;
using Engine;

namespace Karvex.Battle;

/// <summary>The cell that the unit stands on, and the cell that it has reserved for its next step.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The cell that the unit stands on or last passed.</summary>
    public GridNode? LastSegmentNode { get; private set; }

    /// <summary>The cell that the unit is moving to and has reserved.</summary>
    public GridNode? NextSegmentNode { get; private set; }

    private PathGrid? Grid => aiLerp.Grid = aiLerp.Grid.OrNone() ?? World.Scenes.FindComponent<PathGrid>();

    /// <summary>Occupies the cell under the unit during a fight, even if another unit already occupies it.</summary>
    /// <param name="isOccupied">False to free the unit's cell instead.</param>
    public void SetOccupyNode(bool isOccupied) => SetOccupySpecificNode(Grid?.Nearest(Object.Position), isOccupied);

    /// <param name="node">The cell to occupy. During a fight, it also becomes the <see cref="LastSegmentNode"/>.</param>
    /// <param name="isOccupied">
    /// False to free the unit's current cell instead of occupying a cell. Then <paramref name="node"/> only becomes the
    /// <see cref="LastSegmentNode"/> if no other unit occupies it.
    /// </param>
    public void SetOccupySpecificNode(GridNode? node, bool isOccupied)
    {
        if (node == null) return;
        ReleaseNextSegment();
        if (isOccupied) Board.SetOccupyNode(node.X, node.Z, this, false);
        if (isOccupied ? Board.SetOccupyNode(node.X, node.Z, this, true) : Board.LeaveCell(this) && !IsHeldByOther(node)) LastSegmentNode = node;
    }

    /// <summary>Occupies the cell under the unit. If another unit is there, first moves the unit to the nearest free cell.</summary>
    public void TakeFreeCell()
    {
        if (Board.IsStartBattle() && Grid?.Nearest(Object.Position) is { } node && IsHeldByOther(node))
        {
            ReleaseNextSegment();
            if (Board.GetClosestFreeCell(Object.Position) is { } cell) Object.Position = cell.pos;
        }

        SetOccupyNode(true);
    }

    public GridNode? GetLastSegmentNode() => LastSegmentNode ?? Grid?.Nearest(Object.Position, walkableOnly: true);

    public Vector3 GetLastSegmentNodePosition() => LastSegmentNode?.Position ?? Object.Position;

    public void SetLastSegmentNodeToPos(Vector3 position) => LastSegmentNode = Grid?.Nearest(position) ?? LastSegmentNode;

    public void Teleport(Vector3 position)
    {
        SetOccupyNode(false);
        CancelPathRequest();
        aiLerp.Teleport(position);
        TakeFreeCell();
    }

    /// <summary>Moves the unit and its HP bar.</summary>
    public void ForceChangePos(Vector3 position)
    {
        Object.Position = position;
        hpBar.OrNone()?.ForceUpdatePosition();
    }

    /// <summary>Returns the position that is <paramref name="nodeCount"/> cells away from the unit's cell in the given direction.</summary>
    public Vector3 GetChargePosition(Vector3 direction, int nodeCount) =>
        Grid is { } grid ? GetLastSegmentNodePosition() + direction * (grid.NodeSize * nodeCount) : Vector3.Zero;

    /// <summary>Returns the straight-line distance in whole cells.</summary>
    internal int GetCellsTo(BattlePlayer other) => (int)(Vector3.Distance(Object.Position, other.Object.Position) / (Grid?.NodeSize ?? 1));

    internal void ReserveNextSegment(GridNode next)
    {
        NextSegmentNode = next;
        Board.SetOccupyNextSegmentNode(next, this, true);
    }

    private bool IsHeldByOther(GridNode node) =>
        Board.GetNodeBattleInfo(node)?.occupied is { } other && other != this && other.IsValid();

    private void ReleaseNextSegment()
    {
        Board.SetOccupyNextSegmentNode(NextSegmentNode, this, false);
        NextSegmentNode = null;
    }
}
