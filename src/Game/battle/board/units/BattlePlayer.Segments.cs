using System.Numerics;
using Engine;
using Karvex.Battle.AI;

namespace Karvex.Battle;

/// <summary>Checks whether a walking unit is blocked, or already has a target in range.</summary>
public sealed partial class BattlePlayer
{
    private Vector3 checkSamePosition;

    /// <param name="current">The cell of the path that the unit has just reached.</param>
    /// <param name="next">The next cell of the path, or null.</param>
    internal void OnNextSegment(bool isPathCompleted, GridNode current, GridNode? next)
    {
        TrySkillCast();
        if (!IsMoveState()) return;
        if (next != null && !CheckValidNextSegment(current, next))
        {
            LastSegmentNode = current;
            ReleaseNextSegment();
            return;
        }

        Board.SetOccupyNextSegmentNode(current, this, false);
        LastSegmentNode = current;
        if (next != null) ReserveNextSegment(next);
        Send(BattleMessageType.PATH_ON_NEXT_SEGMENT);
    }

    public void CheckValidNextSegmentPeriodic()
    {
        if (LastSegmentNode != null && NextSegmentNode != null) CheckValidNextSegment(LastSegmentNode, NextSegmentNode);
    }

    public bool CheckNextNodeOccupied()
    {
        if (NextSegmentNode == null || IsFree(NextSegmentNode)) return true;
        Send(BattleMessageType.IS_ALREADY_OCCUPIED_NODE);
        return false;
    }

    public void SetCheckSamePosition() => checkSamePosition = Object.Position;

    /// <summary>Makes the unit search for a target again if it is stuck. Called every two seconds while the unit walks to its target.</summary>
    public void CheckSamePosition()
    {
        if (IsAt(checkSamePosition)) ChangeState(FindAttackTargetState.Instance);
        else SetCheckSamePosition();
    }

    public void CheckValidDestination()
    {
        if (IsAt(aiLerp.Destination)) Send(BattleMessageType.DESTINATION_EQUAL_CURRENT_POSITION);
    }

    /// <summary>Looks for a free cell next to the unit, to get around other units.</summary>
    public void FindAvoidPlayerPosition()
    {
        if (attackTarget.OrNone() == null) Send(BattleMessageType.DISAPEEAR_ATTACK_TARGET);
        if (Board.FindAvoidNode(LastSegmentNode, this, attackTarget.OrNone()) is { } node)
        {
            SetPath(node.Position);
            Send(BattleMessageType.FOUND_AVOID_PLAYER_POSITION);
        }
        else
        {
            Send(BattleMessageType.FAIL_FIND_AVOID_POSITION);
        }
    }

    /// <summary>Checks whether the unit may enter the next cell. If not, the unit usually attacks or looks for a target.</summary>
    private bool CheckValidNextSegment(GridNode current, GridNode next)
    {
        if (IsTargetWalkingIntoReach(current)) return SendAndStop(BattleMessageType.ATTACK_TARGET_MOVING_TO_ATTACK_RANGE);
        if (Board.CheckAttackTargetInAttackRange(this, current, attackTarget.OrNone())) return SendAndStop(BattleMessageType.ALREADY_ATTACK_POSITION);
        if (Board.CheckExistNodeNearPlayer(next) || !IsFree(next)) aiLerp.ClearPath();
        else if (Board.GetEqualNextSegmentOtherPlayers(this) == null) return true;
        ChangeState(FindAttackTargetState.Instance);
        return false;
    }

    private bool SendAndStop(BattleMessageType message)
    {
        Send(message);
        return false;
    }

    private bool IsTargetWalkingIntoReach(GridNode? from) =>
        attackTarget.OrNone()?.NextSegmentNode is { } coming
        && Board.IsNodeInAttackRangeNodes(from, coming, GetAttackRangeType(), GetAttackRange());

    private bool IsFree(GridNode node) => node.IsWalkable && !Board.IsOccupiedNode(node.X, node.Z, this);

    private bool IsAt(Vector3 place) => Vector3.DistanceSquared(Object.Position, place) < SamePlace;
}
