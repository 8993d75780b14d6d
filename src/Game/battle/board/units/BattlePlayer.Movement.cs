using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Walking: the unit's path, speed and direction.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The squared distance below which two positions count as the same.</summary>
    private const float SamePlace = 1e-10f;

    private LerpPathFollower aiLerp = null!;

    /// <summary>The direction in which the unit walks. The running animation faces this direction.</summary>
    public Vector3 MoveDir { get; private set; }

    /// <summary>Enables or disables walking. Disabling it drops the unit's path and cancels a requested path search.</summary>
    public void EnableAIPath(bool enable)
    {
        if (!enable)
        {
            aiLerp.ClearPath();
            CancelPathRequest();
        }

        aiLerp.Enabled = aiLerp.CanMove = aiLerp.CanSearch = enable;
    }

    public void SetPath(Vector3 position)
    {
        aiLerp.ClearPath();
        aiLerp.Destination = position;
        aiLerp.Search();
    }

    public void SetAttackTargetPath() => SetPath(AttackPosition);

    public void CancelPathRequest() => aiLerp.CancelSearch();

    public void SetGoalPosition(Vector3 position)
    {
        aiLerp.Destination = position;
        aiLerp.CanMove = aiLerp.CanSearch = true;
    }

    public void OnChangedMoveSpeed() => aiLerp.Speed = Math.Max(0, GetActualStatusValue(CharacterStatusType.MoveSpeed));

    public bool IsMoveState() => GetCurrentState() is MoveAttackTargetState or FearState or MoveAvoidPositionState;

    internal void OnChangeDir(Vector3 direction)
    {
        if (!aiLerp.Enabled) return;
        MoveDir = direction;
        ChangeAnim(HasAliveStatusEffect(StatusEffectType.WheelWind) ? "skill" : "run");
    }

    internal void OnTargetReachedPlayer()
    {
        if (Grid?.Nearest(Object.Position, walkableOnly: true) is { } node)
        {
            LastSegmentNode = node;
            if (FindAttackDistanceTarget() == null) Send(BattleMessageType.REACHED_PATH_NO_ATTACK_DISTANCE_TARGET);
        }

        Send(BattleMessageType.REACHED_PATH);
    }

    /// <summary>Called when there is no path to the destination. Excludes the attack position from the next searches for a target.</summary>
    internal void OnPathFailed()
    {
        if (!failAttackPositions.Contains(AttackPosition)) failAttackPositions.Add(AttackPosition);
        AttackPosition = Nowhere;
        ChangeState(FindAttackTargetState.Instance);
    }

    private void TakeFollower()
    {
        aiLerp = GetComponent<LerpPathFollower>() ?? Object.AddComponent<LerpPathFollower>();
        aiLerp.Init(this);
        bodyCollider = GetComponent<BoxCollider>() ?? Object.AddComponent<BoxCollider>();
    }
}
