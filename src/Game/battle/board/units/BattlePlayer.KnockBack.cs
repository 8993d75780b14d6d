using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>Movements caused by charges, knock-back and fear.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>The position of the last attacker. A unit that is thrown into the air flies away from this position if possible.</summary>
    public Vector3 finalAttackerPos;

    /// <summary>The tween that moves the unit during a knock-back.</summary>
    public PositionTween tweenPosition = null!;

    private SimpleMove simpleMove = null!;
    private KnockBackJumpUpdater knockBackJumpUpdater = null!;
    private Vector3? fearMovePosition;

    public void SetSimpleMoveGoalPosition(Vector3 goal, float chargeSpeed)
    {
        if (Grid?.Nearest(goal, walkableOnly: true) is { } node) simpleMove.SetGoalPosition(node.Position, chargeSpeed);
    }

    public void SetSimpleMoveReturnGoalPosition(Vector3 position) => simpleMove.SetReturnGoalPos(position);

    public void UpdateSimpleMove() => simpleMove.Update();

    /// <summary>Pushes the unit to the farthest free cell within <paramref name="distance"/> cells, if there is one.</summary>
    public void KnockBack(Vector3 direction, float distance)
    {
        EnableAIPath(false);
        if (FindFreeCell(direction, (int)distance) is not { } cell)
        {
            // A walking unit must search for a target again, because it has lost its path.
            if (IsMoveState()) ChangeState(FindAttackTargetState.Instance);
            return;
        }

        ChangeState(KnockBackState.Instance);
        ReserveNextSegment(cell.node);
        LastSegmentNode = null;
        // Use local positions, because the tween works in the parent's coordinates.
        tweenPosition.From = Object.LocalPosition;
        tweenPosition.To = Object.Parent is { } parent ? new(parent.ToLocal(new(cell.pos.X, cell.pos.Y)), 0) : cell.pos;
        tweenPosition.Play();
    }

    /// <summary>Chooses a cell to which the frightened unit flees.</summary>
    /// <returns>False if there is no free cell.</returns>
    public bool SetFearMovePosition(Vector3 direction, float distance)
    {
        fearMovePosition = null;
        if (FindStartCell() == null) return false;
        fearMovePosition = FindFreeCell(direction, (int)distance)?.pos
            ?? Board.GetAttackRangeBattleInfos(GetLastSegmentNode(), AttackRangeType.Cross, (int)distance).Find(cell => cell.CanMove())?.pos;
        return fearMovePosition != null;
    }

    public void SetLastFearMovePosition()
    {
        EnableAIPath(fearMovePosition != null);
        if (fearMovePosition is { } goal) SetPath(goal);
    }

    /// <summary>Throws the unit away from its attacker, unless it is still flying or lying on the ground.</summary>
    /// <param name="attackerPosition">The attacker's position, or zero if it is unknown.</param>
    public void StartKnockBackJump(Vector3 attackerPosition)
    {
        if (knockBackJumpUpdater.IsJumping || knockBackJumpUpdater.IsWaiting) return;
        knockBackJumpUpdater.Start(attackerPosition);
    }

    public void StopKnockBackJump() => knockBackJumpUpdater.Stop();

    /// <summary>Ends a knock-back early by moving the unit to the cell that is reserved for it.</summary>
    public void StopKnockBack()
    {
        if (!tweenPosition.Enabled) return;
        tweenPosition.Enabled = false;
        Object.LocalPosition = tweenPosition.To;
    }

    private void OnTweenPositionFinish()
    {
        tweenPosition.Enabled = false;
        Send(BattleMessageType.KNOCK_BACK_END);
    }

    private GridNode? FindStartCell() => LastOccupiedNode?.node ?? Board.GetClosestNode(Object.Position);

    /// <summary>Returns the farthest free cell in this direction, or null. The direction is rounded to one of the eight neighbouring cells.</summary>
    private NodeBattleInfo? FindFreeCell(Vector3 direction, int distance)
    {
        if (FindStartCell() is not { } start) return null;
        var (stepX, stepZ) = ((int)MathF.Round(direction.X), (int)MathF.Round(direction.Y));
        for (var far = distance; far > 0; far--)
            if (Board.GetNodeBattleInfo(start.X + stepX * far, start.Z + stepZ * far) is { } cell && cell.CanMove()) return cell;
        return null;
    }

    private void TakeTween()
    {
        // Disable the new tween, because it would move the unit to the tween's start.
        tweenPosition ??= Object.AddComponent<PositionTween>(tween => tween.Enabled = false);
        tweenPosition.Finished += OnTweenPositionFinish;
    }
}
