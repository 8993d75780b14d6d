using System.Numerics;
using Engine;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Finds a unit's target and the cell from which to attack it. Called so often that it must not allocate.</summary>
public sealed partial class BattleMapManager
{
    private static readonly Vector3 Nowhere = new(float.PositiveInfinity);

    /// <summary>Returns the target that the seeker can attack from the nearest free cell.</summary>
    /// <param name="attackPosition">The cell to attack from, or null if there is no target.</param>
    public BattlePlayer? FindClosestAttackTarget(BattlePlayer seeker, List<Vector3> failPositions, out GridNode? attackPosition)
    {
        BattlePlayer? best = null;
        var bestDistance = float.PositiveInfinity;
        attackPosition = null;
        // A confused unit attacks its own side.
        var isOwnSide = seeker.HasAliveStatusEffect(StatusEffectType.Confusion);
        var isStealthSeen = !HasVisibleCandidate(seeker, isOwnSide);
        // Iterate backwards, so that the last unit is chosen if several are equally near.
        for (var i = battlePlayers.Count - 1; i >= 0; i--)
        {
            var unit = battlePlayers[i];
            if (!IsCandidate(seeker, unit, isOwnSide) || (!isStealthSeen && unit.IsStealth())) continue;
            if (FindNearestUsable(seeker, GetClosestNode(unit.GetPosition()), failPositions, ref bestDistance) is not { } node) continue;
            (best, attackPosition) = (unit, node);
        }

        return best;
    }

    /// <summary>Returns an enemy without stealth that already stands within range of the cell, preferably the current target.</summary>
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

    /// <summary>Whether the target is within range of the cell. A walking target counts as standing on its next cell.</summary>
    public bool CheckAttackTargetInAttackRange(BattlePlayer seeker, GridNode? node, BattlePlayer? target) =>
        target != null && IsNodeInAttackRangeNodes(
            node ?? GetClosestNode(seeker.GetPosition()), NextNodeOf(target), seeker.GetAttackRangeType(), seeker.GetAttackRange());

    /// <summary>Returns the nearest position from which the seeker can attack the target, or an infinitely distant one if there is none.</summary>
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

    /// <summary>Whether there is a candidate without stealth. If not, the seeker also considers units with stealth.</summary>
    private bool HasVisibleCandidate(BattlePlayer seeker, bool isOwnSide)
    {
        foreach (var unit in battlePlayers)
            if (IsCandidate(seeker, unit, isOwnSide) && !unit.IsStealth()) return true;
        return false;
    }

    /// <summary>Returns the nearest cell from which the seeker can attack the centre cell, or null.</summary>
    /// <param name="bestDistance">The distance to beat. If a cell is returned, this is set to its distance.</param>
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
