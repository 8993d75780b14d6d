using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Data.Client;

namespace Karvex.Global;

/// <summary>Prevents walking units from blocking each other.</summary>
public sealed partial class BattleMapManager
{
    /// <summary>The distance within which a unit counts as standing on a cell, in world units.</summary>
    private const float StandingDistance = 0.1f;

    /// <summary>Returns the free neighbouring cell that is nearest to the target, to get around a blocking unit.</summary>
    public GridNode? FindAvoidNode(GridNode? lastSegmentNode, BattlePlayer? attacker, BattlePlayer? target)
    {
        if (attacker == null || target == null) return null;
        var (best, bestDistance) = (default(GridNode), float.PositiveInfinity);
        foreach (var at in RangeAround(lastSegmentNode ?? GetClosestNode(attacker.GetPosition()), AttackRangeType.Cross, 1))
        {
            if (GetNodeBattleInfo(at.X, at.Z) is not { occupied: null, node.IsWalkable: true } cell) continue;
            var distance = Vector3.Distance(cell.pos, target.GetPosition());
            if (IsFreeOfOthers(cell, attacker) && distance < bestDistance) (best, bestDistance) = (cell.node, distance);
        }

        return best;
    }

    /// <summary>Returns the unit's next cell if another unit is also about to enter it, otherwise null.</summary>
    public GridNode? GetEqualNextSegmentOtherPlayers(BattlePlayer unit)
    {
        if (unit.NextSegmentNode is not { } next) return null;
        foreach (var other in battlePlayers)
            if (other != unit && other.PlayerState != PlayerState.Death && other.NextSegmentNode == next) return next;
        return null;
    }

    public bool CheckExistNodeNearPlayer(GridNode node)
    {
        DropInvalidPlayers();
        foreach (var unit in battlePlayers)
            if (Vector3.Distance(unit.GetPosition(), node.Position) <= StandingDistance) return true;
        return false;
    }
}
