using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The unit's target, and the position from which it attacks.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The value that means "no position".</summary>
    private static readonly Vector3 Nowhere = new(float.PositiveInfinity);

    public BattlePlayer? attackTarget;

    /// <summary>Attack positions that the unit couldn't reach.</summary>
    private readonly List<Vector3> failAttackPositions = [];

    private BattlePlayer? provocationPlayer;

    /// <summary>The position that the unit walks to in order to attack.</summary>
    public Vector3 AttackPosition { get; private set; } = Nowhere;

    /// <summary>The direction from the unit to its target when its latest attack or skill animation began. Zero if it had no target.</summary>
    public Vector3 AttackDir { get; private set; }

    /// <summary>
    /// Chooses a target, unless the current one is valid, in range and without stealth. A provoked unit always targets the unit that provoked it.
    /// </summary>
    public void FindClosestTarget()
    {
        if (provocationPlayer.IsValid()) attackTarget = provocationPlayer;
        else if (!attackTarget.IsValid() || attackTarget.IsStealth() || !Board.CheckAttackTargetInAttackRange(this, LastSegmentNode, attackTarget))
            attackTarget = Board.FindClosestAttackTarget(this, failAttackPositions, out _);
        if (attackTarget.Exists()) Send(BattleMessageType.FOUND_ATTACK_TARGET);
        else failAttackPositions.Clear();
    }

    /// <summary>Chooses the target and the attack position again. Called when the unit starts walking and at each cell that it passes.</summary>
    public void SetAttackTargetPosition()
    {
        FindClosestTarget();
        if (!attackTarget.IsValid()) Send(BattleMessageType.INVALID_ATTACK_TARGET);
        else if (IsTargetWalkingIntoReach(LastSegmentNode)) Send(BattleMessageType.ATTACK_TARGET_MOVING_TO_ATTACK_RANGE);
        else if (Board.CheckAttackTargetInAttackRange(this, LastSegmentNode, attackTarget)) Send(BattleMessageType.ALREADY_ATTACK_POSITION);
        else WalkTo(Board.FindClosestAttackTargetPosition(this, attackTarget, failAttackPositions));
    }

    /// <summary>
    /// Returns an enemy that is already within range, and notifies the unit's state, which can then start the attack. If there is no such enemy,
    /// returns null and drops the current target.
    /// </summary>
    public BattlePlayer? FindAttackDistanceTarget()
    {
        var found = Board.FindAttackDistanceTarget(this, LastSegmentNode);
        if (found == null)
        {
            attackTarget = null;
            return null;
        }

        if (!attackTarget.Exists()) attackTarget = found;
        Send(BattleMessageType.FOUND_ATTACK_RANGE_TARGET);
        return found;
    }

    public bool IsStealth() => GetActualStatusValue(CharacterStatusType.Stealth) > 0;

    public bool CanTarget() => !IsStealth();

    /// <summary>Returns the target in <see cref="AttackTargetState"/> and <see cref="SkillCastState"/>, otherwise null.</summary>
    public BattlePlayer? GetAttackTarget() => GetCurrentState() is AttackTargetState or SkillCastState ? attackTarget.OrNone() : null;

    /// <summary>
    /// Directs all normal attacks of the unit at this target, until the target dies or <see cref="ReleaseProvocationPlayer"/> is called.
    /// </summary>
    public void SetProvocationPlayer(BattlePlayer? unit) => provocationPlayer = attackTarget = unit;

    public void ReleaseProvocationPlayer() => provocationPlayer = null;

    public void ForceAttackTarget(BattlePlayer? unit) => attackTarget = unit;

    public void ClearAttackTarget() => attackTarget = null;

    /// <summary>Returns the direction from the unit's cell to the target's cell, or zero if there is no target.</summary>
    public Vector3 GetAttackDir()
    {
        if (!attackTarget.Exists() || Board.GetClosestNode(attackTarget.Object.Position) is not { } goal) return Vector3.Zero;
        return (LastSegmentNode ?? Board.GetClosestNode(Object.Position)) is { } own
            ? CodeHelper.GetDirection(own.Position, goal.Position)
            : Vector3.Zero;
    }

    private void WalkTo(Vector3 position)
    {
        if (position == Nowhere) Send(BattleMessageType.NO_ATTACK_TARGET_POSITION);
        else if (position != AttackPosition || !aiLerp.HasPath)
        {
            AttackPosition = position;
            SetPath(position);
        }
    }
}
