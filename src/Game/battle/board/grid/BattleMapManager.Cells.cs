using System.Numerics;
using Engine;
using Karvex.Battle;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>Column by column.</summary>
    private readonly List<NodeBattleInfo> nodeBattleInfoList = [];

    private NodeBattleInfo[,]? nodeBattleInfos;
    private PathGrid? grid;

    private PathGrid Grid => FindGrid() ?? throw new InvalidOperationException("The battle scene has no path grid.");

    /// <summary>Lays a clean board: nobody stands anywhere.</summary>
    public void InitNodeBattleInfos()
    {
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

    /// <summary>The node whose square holds the position; none beside the board.</summary>
    public GridNode? GetMyNode(Vector3 position)
    {
        var place = Grid.ToGrid(position);
        return Grid.NodeAt((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));
    }

    /// <summary>Nothing that has flown so far will meet anybody. Without a board nothing is far.</summary>
    public bool IsFarFromBoard(Vector3 position)
    {
        const int cells = 3;
        return FindGrid() is { } board && board.Nearest(position) is { } edge && Vector3.Distance(edge.Position, position) > cells * board.NodeSize;
    }

    /// <summary>Also from beside the board, and whether it can be walked on or not.</summary>
    public GridNode? GetClosestNode(Vector3 position) => Grid.Nearest(position);

    /// <summary>Takes a cell for the unit, which leaves its former one, or frees a cell of whoever stands there. A taken cell cannot be taken
    /// again, even by the same unit.</summary>
    public bool SetOccupyNode(int x, int z, BattlePlayer unit, bool isOccupied)
    {
        if (!IsStartBattle() || GetNodeBattleInfo(x, z) is not { } cell) return false;
        if (isOccupied && cell.occupied != null) return false;
        LeaveCell(unit);
        SetHolder(cell, isOccupied ? unit : null);
        return true;
    }

    /// <summary>Frees the cell that the unit holds. Who is thrown off, or dies on a charge, is far from it.</summary>
    public bool LeaveCell(BattlePlayer unit)
    {
        if (!IsStartBattle()) return false;
        // It may be a cell of an earlier round.
        if (unit.LastOccupiedNode is { } held && held.occupied == unit) SetHolder(held, null);
        return true;
    }

    /// <summary>Whether somebody stands there, or another unit is coming.</summary>
    public bool IsOccupiedNode(int x, int z, BattlePlayer player) =>
        GetNodeBattleInfo(x, z) is { } cell && (cell.occupied != null || !IsFreeOfOthers(cell, player));

    /// <summary>Reserves the cell of a unit's next step; a unit holds one reservation at most.</summary>
    public void SetOccupyNextSegmentNode(GridNode? nextNode, BattlePlayer player, bool isOccupied)
    {
        if (isOccupied)
            foreach (var one in nodeBattleInfoList)
                if (one.nextNodeOccupied == player) one.nextNodeOccupied = null;
        if (IsStartBattle() && GetNodeBattleInfo(nextNode) is { } cell) cell.nextNodeOccupied = isOccupied ? player : null;
    }

    /// <summary>Whether both lie in one row or one column.</summary>
    public bool CheckCrossPosition(GridNode a, GridNode b) => a.X == b.X || a.Z == b.Z;

    private static bool IsFreeOfOthers(NodeBattleInfo cell, BattlePlayer player) =>
        cell.nextNodeOccupied == null || cell.nextNodeOccupied == player;

    /// <summary>The one place that says who holds a cell: the cell, its unit and the ways of all others agree.</summary>
    private static void SetHolder(NodeBattleInfo cell, BattlePlayer? unit)
    {
        if (cell.occupied is { } former) former.LastOccupiedNode = null;
        // An obstacle stays one, whoever has flown over it.
        if (cell.occupied != null || unit != null) cell.node.IsWalkable = unit == null;
        cell.occupied = unit;
        unit?.LastOccupiedNode = cell;
    }

    private PathGrid? FindGrid() => grid = grid.OrNone() ?? World.Current.Scenes.FindComponent<PathGrid>();
}
