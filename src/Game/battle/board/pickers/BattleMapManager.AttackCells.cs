using System.Numerics;
using Karvex.Battle;

namespace Karvex.Global;

/// <summary>Finds the cells from which a unit can attack an enemy. Skills use these cells as their destinations.</summary>
public sealed partial class BattleMapManager
{
    public NodeBattleInfo? GetHPRateAttackNode(BattlePlayer unit, out BattlePlayer? target, BattleHPRateType hpRateType)
    {
        var opponents = battlePlayers.Where(other => other.TeamType != unit.TeamType);
        List<BattlePlayer> ordered = hpRateType == BattleHPRateType.Highest
            ? [.. opponents.OrderByDescending(static other => other.GetHpRate())]
            : [.. opponents.OrderBy(static other => other.GetHpRate())];
        return GetAdjacentMovableNodeInPlayers(ordered, unit, out target);
    }

    /// <summary>Returns a free cell from which the unit can attack a candidate. Earlier candidates are preferred.</summary>
    public NodeBattleInfo? GetAdjacentMovableNodeInPlayers(List<BattlePlayer> candidates, BattlePlayer unit, out BattlePlayer? target)
    {
        foreach (var candidate in candidates)
        {
            foreach (var at in AttackRange(unit, candidate.GetLastSegmentNode()))
            {
                // The unit's own cell counts as free.
                if (GetNodeBattleInfo(at.X, at.Z) is not { } cell || (cell.occupied != unit && !cell.CanMove())) continue;
                target = candidate;
                return cell;
            }
        }

        target = null;
        return null;
    }

    /// <summary>Returns all free cells from which the unit can attack a candidate.</summary>
    /// <param name="target">The last candidate that has such a cell, or null.</param>
    public List<NodeBattleInfo> GetAdjacentMovableNodesInPlayers(List<BattlePlayer> candidates, BattlePlayer unit, out BattlePlayer? target)
    {
        var found = FreeAttackCells(candidates, unit);
        target = found.Count == 0 ? null : found[^1].Target;
        return found.ConvertAll(static one => one.Cell);
    }

    /// <summary>
    /// Returns a free cell from which the unit can attack an enemy. Prefers the nearest or the farthest enemy, depending on the distance type.
    /// </summary>
    public NodeBattleInfo? GetDistanceAttackNode(BattlePlayer unit, out BattlePlayer? target, BattleDistanceType distanceType) =>
        GetAdjacentMovableNodeInPlayers(
            OrderByDistance(GetValidOpponents(unit), unit, static other => other.GetPosition(), distanceType), unit, out target);

    /// <summary>Returns the nearest or farthest of all free cells from which the unit can attack an enemy.</summary>
    public NodeBattleInfo? GetDistanceAttackNode2(BattlePlayer unit, out BattlePlayer? target, BattleDistanceType distanceType)
    {
        var cells = FreeAttackCells(GetValidOpponents(unit), unit);
        var best = OrderByDistance(cells, unit, static one => one.Cell.pos, distanceType).FirstOrDefault();
        target = best.Target;
        return best.Cell;
    }

    private static List<T> OrderByDistance<T>(
        IEnumerable<T> all, BattlePlayer from, Func<T, Vector3> placeOf, BattleDistanceType distanceType)
    {
        var place = from.GetPosition();
        return distanceType == BattleDistanceType.Closest
            ? [.. all.OrderBy(one => Vector3.Distance(placeOf(one), place))]
            : [.. all.OrderByDescending(one => Vector3.Distance(placeOf(one), place))];
    }

    private List<BattlePlayer> GetValidOpponents(BattlePlayer unit) =>
        battlePlayers.FindAll(other => other.TeamType != unit.TeamType && other.IsValid());

    private List<(NodeBattleInfo Cell, BattlePlayer Target)> FreeAttackCells(List<BattlePlayer> candidates, BattlePlayer unit)
    {
        var found = new List<(NodeBattleInfo, BattlePlayer)>();
        foreach (var candidate in candidates)
            foreach (var at in AttackRange(unit, candidate.GetLastSegmentNode()))
                if (GetNodeBattleInfo(at.X, at.Z) is { } cell && cell.CanMove()) found.Add((cell, candidate));
        return found;
    }
}
