using System.Numerics;
using Karvex.Battle.AI;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Moves a unit in a straight line, through other units, and back again if a return position is set.</summary>
public sealed class SimpleMove(BattlePlayer owner)
{
    /// <summary>The squared distance to the goal at which the unit counts as arrived.</summary>
    private const float Arrived = 0.0001f;

    private Vector3 goalPosition;
    private Vector3 returnGoalPos;
    private float moveSpeed;
    private bool isArrivedGoal;
    private bool isReturnLeft;

    public Vector3 CurrentMoveDir { get; private set; }

    /// <param name="speed">In world units per second.</param>
    public void SetGoalPosition(Vector3 goal, float speed)
    {
        moveSpeed = speed;
        isArrivedGoal = false;
        HeadFor(goal);
    }

    public void SetReturnGoalPos(Vector3 position) => (returnGoalPos, isReturnLeft) = (position, true);

    public void Update()
    {
        if (isArrivedGoal || !owner.IsValid()) return;
        var (here, step) = (owner.Object.Position, moveSpeed * owner.World.Clock.Delta);
        var way = goalPosition - here;
        owner.Object.Position = way.Length() <= step ? goalPosition : here + Vector3.Normalize(way) * step;
        if (Vector3.DistanceSquared(owner.Object.Position, goalPosition) < Arrived) Arrive();
    }

    private void Arrive()
    {
        if (isReturnLeft)
        {
            isReturnLeft = false;
            HeadFor(returnGoalPos);
            owner.Send(BattleMessageType.ARRIVED_CHARGE_RETURN_POS);
            return;
        }

        isArrivedGoal = true;
        owner.Send(BattleMessageType.ARRIVED_SIMPLE_MOVE_GOAL_POSITION);
    }

    private void HeadFor(Vector3 goal)
    {
        goalPosition = goal;
        CurrentMoveDir = CodeHelper.GetDirection(owner.Object.Position, goal);
    }
}
