using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Whom a unit attacks, and from where. The AI asks this all the time: it allocates nothing.</summary>
public sealed partial class BattleMapManager
{
    private static readonly Vector3 Nowhere = new(float.PositiveInfinity);

    /// <summary>The unit whose free attack cell is nearest; of equal ones the last in the roster.
    /// A confused seeker looks among its own side.</summary>
    public BattlePlayer? FindClosestAttackTarget(BattlePlayer seeker, List<Vector3> failPositions, out GridNode? attackPosition)
    {
        BattlePlayer? best = null;
        var bestDistance = float.PositiveInfinity;
        attackPosition = null;
        var isOwnSide = seeker.HasAliveStatusEffect(StatusEffectType.Confusion);
        var isStealthSeen = !HasVisibleCandidate(seeker, isOwnSide);
        for (var i = battlePlayers.Count - 1; i >= 0; i--)
        {
            var unit = battlePlayers[i];
            if (!IsCandidate(seeker, unit, isOwnSide) || (!isStealthSeen && unit.IsStealth())) continue;
            if (FindNearestUsable(seeker, GetClosestNode(unit.GetPosition()), failPositions, ref bestDistance) is not { } node) continue;
            (best, attackPosition) = (unit, node);
        }

        return best;
    }

    /// <summary>An opponent who already stands in reach of the node, above all the present target.</summary>
    public BattlePlayer? FindAttackDistanceTarget(BattlePlayer seeker, GridNode? node)
    {
        BattlePlayer? first = null;
        foreach (var at in AttackRange(seeker, node))
        {
            if (GetNodeBattleInfo(at.X, at.Z)?.occupied is not { } unit) continue;
            if (unit.TeamType == seeker.TeamType || unit.IsStealth()) continue;
            if (unit == seeker.attackTarget) return unit;
            first ??= unit;
        }

        return first;
    }

    /// <summary>A target counts where it steps next.</summary>
    public bool CheckAttackTargetInAttackRange(BattlePlayer seeker, GridNode? node, BattlePlayer? target) =>
        target != null && IsNodeInAttackRangeNodes(
            node ?? GetClosestNode(seeker.GetPosition()), NextNodeOf(target), seeker.GetAttackRangeType(), seeker.GetAttackRange());

    /// <summary>The nearest place to attack the target from; infinitely far when there is none.</summary>
    public Vector3 FindClosestAttackTargetPosition(BattlePlayer seeker, BattlePlayer target, List<Vector3> failPositions)
    {
        var (best, bestDistance) = (Nowhere, float.PositiveInfinity);
        foreach (var at in AttackRange(seeker, NextNodeOf(target)))
        {
            if (GetNodeBattleInfo(at.X, at.Z) is not { occupied: null, node.IsWalkable: true } cell) continue;
            if (!IsFreeOfOthers(cell, seeker) || failPositions.Contains(cell.pos)) continue;
            var distance = Vector3.Distance(OriginOf(seeker), cell.pos);
            if (distance < bestDistance) (best, bestDistance) = (cell.pos, distance);
        }

        return best;
    }

    private static bool IsCandidate(BattlePlayer seeker, BattlePlayer unit, bool isOwnSide) =>
        unit != seeker && unit.PlayerState != PlayerState.Death && (unit.TeamType == seeker.TeamType) == isOwnSide;

    private static Vector3 OriginOf(BattlePlayer seeker) => seeker.LastSegmentNode?.Position ?? seeker.GetPosition();

    /// <summary>Stealth hides a unit only while something else can be attacked.</summary>
    private bool HasVisibleCandidate(BattlePlayer seeker, bool isOwnSide)
    {
        foreach (var unit in battlePlayers)
            if (IsCandidate(seeker, unit, isOwnSide) && !unit.IsStealth()) return true;
        return false;
    }

    /// <summary>A node that the seeker could attack the centre from and that is nearer than the distance, which it lowers.</summary>
    private GridNode? FindNearestUsable(BattlePlayer seeker, GridNode? center, List<Vector3> failPositions, ref float bestDistance)
    {
        GridNode? best = null;
        foreach (var at in AttackRange(seeker, center))
        {
            var node = Grid.NodeAt(at.X, at.Z)!;
            if ((!node.IsWalkable && node != seeker.LastSegmentNode) || failPositions.Contains(node.Position)) continue;
            var distance = Vector3.Distance(OriginOf(seeker), node.Position);
            if (distance < bestDistance) (best, bestDistance) = (node, distance);
        }

        return best;
    }

    private GridNode? NextNodeOf(BattlePlayer unit) => unit.NextSegmentNode ?? unit.LastSegmentNode ?? GetClosestNode(unit.GetPosition());
}
