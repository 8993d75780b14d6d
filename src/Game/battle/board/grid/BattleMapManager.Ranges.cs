using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Data.Client;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    public List<GridNode> GetAdjacentMovableNodes(AttackRangeType rangeType, GridNode? center, int range)
    {
        var found = new List<GridNode>();
        foreach (var at in RangeAround(center, rangeType, range)) found.Add(Grid.NodeAt(at.X, at.Z)!);
        return found;
    }

    public List<NodeBattleInfo> GetAttackRangeBattleInfos(GridNode? center, AttackRangeType rangeType, int range)
    {
        var found = new List<NodeBattleInfo>();
        foreach (var at in RangeAround(center, rangeType, range))
            if (GetNodeBattleInfo(at.X, at.Z) is { } cell) found.Add(cell);
        return found;
    }

    public List<NodeBattleInfo> GetAttackRangeBattleInfos(Vector3 position, AttackRangeType rangeType, int range) =>
        GetAttackRangeBattleInfos(GetClosestNode(position), rangeType, range);

    /// <summary>Returns the units that stand in the range or have reserved a cell in it, without duplicates.</summary>
    public List<BattlePlayer> GetNodePlayersInRange(GridNode? center, AttackRangeType rangeType, int range)
    {
        var found = new List<BattlePlayer>();
        foreach (var at in RangeAround(center, rangeType, range))
        {
            if (GetNodeBattleInfo(at.X, at.Z) is not { } cell) continue;
            AddOnce(found, cell.occupied);
            AddOnce(found, cell.nextNodeOccupied);
        }

        return found;
    }

    public List<BattlePlayer> GetNodeTeamPlayersInRange(
        GridNode? center, AttackRangeType rangeType, int range, TargetTeamType targetTeamType, TeamType teamType) =>
        GetTargetTeamPlayers(GetNodePlayersInRange(center, rangeType, range), targetTeamType, teamType);

    /// <summary>Returns the team's units that stand in the range. Walking units aren't included.</summary>
    public List<BattlePlayer> GetNodeSameTeamPlayersInRange(GridNode? center, TeamType teamType, AttackRangeType rangeType, int range)
    {
        var found = new List<BattlePlayer>();
        foreach (var at in RangeAround(center, rangeType, range))
            if (GetNodeBattleInfo(at.X, at.Z)?.occupied is { } unit && unit.TeamType == teamType) found.Add(unit);
        return found;
    }

    public bool IsNodeInAttackRangeNodes(GridNode? node, GridNode? target, AttackRangeType rangeType, int range)
    {
        if (target == null) return false;
        foreach (var at in RangeAround(node, rangeType, range))
            if (at.X == target.X && at.Z == target.Z) return true;
        return false;
    }

    /// <summary>
    /// Returns the units that are allies or enemies of the team. If both are wanted, returns <paramref name="players"/> itself, not a copy.
    /// </summary>
    public List<BattlePlayer> GetTargetTeamPlayers(List<BattlePlayer> players, TargetTeamType targetTeamType, TeamType teamType) =>
        targetTeamType switch
        {
            TargetTeamType.Ally => players.FindAll(unit => unit.TeamType == teamType),
            TargetTeamType.Enemy => players.FindAll(unit => unit.TeamType != teamType),
            _ => players,
        };

    /// <summary>Converts a number of diagonal steps to a distance in world units.</summary>
    public float GetAroundNodeDistance(int count) => FindGrid() is { } found ? MathF.Sqrt(2 * found.NodeSize) * count : 0;

    private static void AddOnce(List<BattlePlayer> units, BattlePlayer? unit)
    {
        if (unit != null && !units.Contains(unit)) units.Add(unit);
    }

    /// <summary>Returns the cells of a range, or an empty range if the centre is null. Iterating over it allocates nothing.</summary>
    private GridRange RangeAround(GridNode? center, AttackRangeType rangeType, int range) =>
        center == null ? default : new(rangeType, new(center.X, center.Z), range, Grid.Width, Grid.Depth);

    private GridRange AttackRange(BattlePlayer unit, GridNode? center) =>
        RangeAround(center, unit.GetAttackRangeType(), unit.GetAttackRange());
}
