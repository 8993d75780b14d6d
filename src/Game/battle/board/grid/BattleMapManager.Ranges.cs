using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    public List<GridPos> GetAdjacentNodesCrossRange(int x, int z, int range, bool isContainStartNode) => throw new NotImplementedException();

    public List<GridPos> GetAdjacentNodesSquareRange(int x, int z, int range) => throw new NotImplementedException();

    public List<GridNode> GetAdjacentMovableNodes(AttackRangeType rangeType, GridNode? center, int range) => throw new NotImplementedException();

    public List<NodeBattleInfo> GetAdjacentMovableNodeInfos(AttackRangeType rangeType, GridNode? center, int range) => throw new NotImplementedException();

    public List<NodeBattleInfo> GetAttackRangeBattleInfos(GridNode? center, AttackRangeType rangeType, int range) => throw new NotImplementedException();

    public List<NodeBattleInfo> GetAttackRangeBattleInfos(Vector3 position, AttackRangeType rangeType, int range) => throw new NotImplementedException();

    /// <summary>Who stands in the range or comes there next, each once.</summary>
    public List<BattlePlayer> GetNodePlayersInRange(GridNode? center, AttackRangeType rangeType, int range) => throw new NotImplementedException();

    public List<BattlePlayer> GetNodeTeamPlayersInRange(
        GridNode? center, AttackRangeType rangeType, int range, TargetTeamType targetTeamType, TeamType teamType) => throw new NotImplementedException();

    /// <summary>Only those who already stand there.</summary>
    public List<BattlePlayer> GetNodeSameTeamPlayersInRange(GridNode? center, TeamType teamType, AttackRangeType rangeType, int range) => throw new NotImplementedException();

    public bool IsNodeInAttackRangeNodes(GridNode? node, GridNode? target, AttackRangeType rangeType, int range) => throw new NotImplementedException();

    public List<BattlePlayer> GetTargetTeamPlayers(List<BattlePlayer> players, TargetTeamType targetTeamType, TeamType teamType) => throw new NotImplementedException();

    public List<GridPos> GetAdjacentNodesCross(int x, int z) => throw new NotImplementedException();

    /// <summary>Adds all places that can be reached in the steps that are left, on the board or not.</summary>
    public void GetAdjacentNodesRecur(List<GridPos> found, GridPos position, GridPos start, int depth, int range) => throw new NotImplementedException();

    /// <summary>World units over that many cells.</summary>
    public float GetAroundNodeDistance(int count) => throw new NotImplementedException();
}
