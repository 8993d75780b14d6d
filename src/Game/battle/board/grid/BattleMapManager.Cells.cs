using System.Numerics;
using Engine;
using Karvex.Battle;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>All cells, column by column.</summary>
    private readonly List<NodeBattleInfo> nodeBattleInfoList = [];

    private NodeBattleInfo[,]? nodeBattleInfos;
    private PathGrid? grid;

    private PathGrid Grid => FindGrid() ?? throw new InvalidOperationException("The battle scene has no path grid.");

    /// <summary>Creates all cells again, without any units on them.</summary>
    public void InitNodeBattleInfos()
    {
        // Otherwise, a unit that survived the last round would free its old cell later, even if another unit stands there by then.
        foreach (var cell in nodeBattleInfoList) cell.occupied?.LastOccupiedNode = null;
        var (width, depth) = (Grid.Width, Grid.Depth);
        nodeBattleInfos = new NodeBattleInfo[width, depth];
        nodeBattleInfoList.Clear();
        for (var x = 0; x < width; x++)
            for (var z = 0; z < depth; z++)
                nodeBattleInfoList.Add(nodeBattleInfos[x, z] = new(Grid.NodeAt(x, z)!));
    }

    public NodeBattleInfo[,]? GetNodeBattleInfos() => nodeBattleInfos;

    public NodeBattleInfo? GetNodeBattleInfo(int x, int z) =>
        x >= 0 && z >= 0 && x < nodeBattleInfos?.GetLength(0) && z < nodeBattleInfos.GetLength(1) ? nodeBattleInfos[x, z] : null;

    public NodeBattleInfo? GetNodeBattleInfo(GridNode? node) => node == null ? null : GetNodeBattleInfo(node.X, node.Z);

    /// <summary>Returns the cell whose square contains the position, or null if it is outside the board.</summary>
    public GridNode? GetMyNode(Vector3 position)
    {
        var place = Grid.ToGrid(position);
        return Grid.NodeAt((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
    }

    /// <summary>Whether the position is too far from the board for a projectile to hit anything. False if there is no board.</summary>
    public bool IsFarFromBoard(Vector3 position)
    {
        const int cells = 3;
        return FindGrid() is { } board && board.Nearest(position) is { } edge && Vector3.Distance(edge.Position, position) > cells * board.NodeSize;
    }

    /// <summary>Returns the nearest cell, whether it is walkable or not. The position may be outside the board.</summary>
    public GridNode? GetClosestNode(Vector3 position) => Grid.Nearest(position);

    /// <summary>Makes the unit occupy this cell instead of its previous one.</summary>
    /// <param name="isOccupied">Whether to occupy the cell. If not, the cell is freed instead, even if another unit occupies it.</param>
    /// <returns>False if no fight is running, or if the cell to occupy is already occupied.</returns>
    public bool SetOccupyNode(int x, int z, BattlePlayer unit, bool isOccupied)
    {
        if (!IsStartBattle() || GetNodeBattleInfo(x, z) is not { } cell) return false;
        if (isOccupied && cell.occupied != null) return false;
        LeaveCell(unit);
        SetHolder(cell, isOccupied ? unit : null);
        return true;
    }

    /// <summary>Frees the unit's cell, even if the unit is no longer there, for example during a charge.</summary>
    public bool LeaveCell(BattlePlayer unit)
    {
        if (!IsStartBattle()) return false;
        if (unit.LastOccupiedNode is { } held) SetHolder(held, null);
        return true;
    }

    /// <summary>Whether a unit occupies the cell, or a unit other than <paramref name="player"/> has reserved it.</summary>
    public bool IsOccupiedNode(int x, int z, BattlePlayer player) =>
        GetNodeBattleInfo(x, z) is { } cell && (cell.occupied != null || !IsFreeOfOthers(cell, player));

    /// <summary>Reserves the cell that a unit is moving to, or cancels the reservation. A unit has at most one reservation.</summary>
    public void SetOccupyNextSegmentNode(GridNode? nextNode, BattlePlayer player, bool isOccupied)
    {
        if (isOccupied)
            foreach (var one in nodeBattleInfoList)
                if (one.nextNodeOccupied == player) one.nextNodeOccupied = null;
        if (IsStartBattle() && GetNodeBattleInfo(nextNode) is { } cell) cell.nextNodeOccupied = isOccupied ? player : null;
    }

    /// <summary>Whether both cells are in the same row or column.</summary>
    public bool CheckCrossPosition(GridNode a, GridNode b) => a.X == b.X || a.Z == b.Z;

    private static bool IsFreeOfOthers(NodeBattleInfo cell, BattlePlayer player) =>
        cell.nextNodeOccupied == null || cell.nextNodeOccupied == player;

    /// <summary>Changes which unit occupies a cell. No other method may do this, so that cells, units and paths stay consistent.</summary>
    private static void SetHolder(NodeBattleInfo cell, BattlePlayer? unit)
    {
        if (cell.occupied is { } former) former.LastOccupiedNode = null;
        // Make the cell walkable again only if a unit occupied it. Otherwise, the cell may be an obstacle that a unit flew over.
        if (cell.occupied != null || unit != null) cell.node.IsWalkable = unit == null;
        cell.occupied = unit;
        unit?.LastOccupiedNode = cell;
    }

    private PathGrid? FindGrid() => grid = grid.OrNone() ?? World.Current.Scenes.FindComponent<PathGrid>();
}
