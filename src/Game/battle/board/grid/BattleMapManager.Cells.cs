using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>Lays a clean board: nobody stands anywhere.</summary>
    public void InitNodeBattleInfos() => throw new NotImplementedException();

    public NodeBattleInfo[,]? GetNodeBattleInfos() => throw new NotImplementedException();

    public NodeBattleInfo? GetNodeBattleInfo(int x, int z) => throw new NotImplementedException();

    public NodeBattleInfo? GetNodeBattleInfo(GridNode? node) => throw new NotImplementedException();

    /// <summary>The node whose square holds the position; none beside the board.</summary>
    public GridNode? GetMyNode(Vector3 position) => throw new NotImplementedException();

    /// <summary>Also from beside the board, and whether it can be walked on or not.</summary>
    public GridNode? GetClosestNode(Vector3 position) => throw new NotImplementedException();

    /// <summary>Takes or leaves a cell. A taken cell cannot be taken again, even by the same unit.</summary>
    public bool SetOccupyNode(int x, int z, BattlePlayer unit, bool isOccupied) => throw new NotImplementedException();

    /// <summary>Whether somebody stands there, or another unit is coming.</summary>
    public bool IsOccupiedNode(int x, int z, BattlePlayer player) => throw new NotImplementedException();

    /// <summary>Reserves the cell of a unit's next step; a unit holds one reservation at most.</summary>
    public void SetOccupyNextSegmentNode(GridNode? nextNode, BattlePlayer player, bool isOccupied) => throw new NotImplementedException();

    /// <summary>Whether both lie in one row or one column.</summary>
    public bool CheckCrossPosition(GridNode a, GridNode b) => throw new NotImplementedException();
}
