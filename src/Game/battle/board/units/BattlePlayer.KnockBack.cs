using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>Moves that it does not walk: charges, knock-back, flight and the jump of a launched unit.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Where the last one stood who hurt it; a launched unit flies away from there.</summary>
    public Vector3 finalAttackerPos;

    /// <summary>The slide of a knock-back.</summary>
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

    /// <summary>Slides away as far as there is a free cell, at most that many. Without any it has lost its way and looks for a new one.</summary>
    public void KnockBack(Vector3 direction, float distance)
    {
        EnableAIPath(false);
        if (FindFreeCell(direction, (int)distance) is not { } cell)
        {
            if (IsMoveState()) ChangeState(FindAttackTargetState.Instance);
            return;
        }

        ChangeState(KnockBackState.Instance);
        ReserveNextSegment(cell.node);
        LastSegmentNode = null;
        // The tween counts within the parent.
        tweenPosition.From = Object.LocalPosition;
        tweenPosition.To = Object.Parent is { } parent ? new(parent.ToLocal(new(cell.pos.X, cell.pos.Y)), 0) : cell.pos;
        tweenPosition.Play();
    }

    /// <summary>Tells whether there is a cell to flee to.</summary>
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

    /// <summary>Nothing while it is in the air already. It flies away from the attacker, whose place is zero when unknown.</summary>
    public void StartKnockBackJump(Vector3 attackerPosition)
    {
        if (knockBackJumpUpdater.IsJumping || knockBackJumpUpdater.IsWaiting) return;
        knockBackJumpUpdater.Start(attackerPosition);
    }

    public void StopKnockBackJump() => knockBackJumpUpdater.Stop();

    /// <summary>A slide that is broken off ends at once in the cell that is reserved for it.</summary>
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

    /// <summary>The farthest free cell along the direction, rounded to whole steps of the grid.</summary>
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
        // Switched on it would pull the unit to its start.
        tweenPosition ??= Object.AddComponent<PositionTween>(tween => tween.Enabled = false);
        tweenPosition.Finished += OnTweenPositionFinish;
    }
}
