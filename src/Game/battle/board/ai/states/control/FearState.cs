/*
 * Drops the attack target, frees the cell and sends the unit off, then waits for the message that
 * the fear has ended.
 */
namespace Karvex.Battle.AI;

/// <summary>The state of a unit that runs away from the unit that frightened it.</summary>
public sealed class FearState : HoldingState<FearState>
{
    private FearState() { }

    public override void Enter(BattlePlayer agent)
    {
        agent.ClearAttackTarget();
        LeaveCell(agent);
        agent.SetLastFearMovePosition();
    }

    public override void Exit(BattlePlayer agent) => agent.CancelPathRequest();

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.TIME_OUT_FEAR) SearchTarget(agent);
        else if (message is BattleMessageType.IS_ALREADY_OCCUPIED_NODE or BattleMessageType.IS_EQUAL_NEXTSGEMENT_OTHER_PLAYER)
            agent.ChangeState(FindAvoidOtherPlayerState.Instance);
    }
}
