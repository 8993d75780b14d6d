/*
 * Repeats the target search on a timer while the unit stands on a cell, and lets the resulting
 * message choose the next state: walk to the target, or attack it.
 */
namespace Karvex.Battle.AI;

/// <summary>The state of a unit that stands and looks for a target.</summary>
public sealed class FindAttackTargetState : UnitState<FindAttackTargetState>
{
    private FindAttackTargetState() { }

    /// <summary>Seconds between two searches for a target.</summary>
    private const float SearchPeriod = 0.5f;

    public override void Enter(BattlePlayer agent)
    {
        StopWalking(agent);
        agent.ChangeAnimLastDirection("idle");
        agent.TakeFreeCell();
        // The delay of 0 starts the first search without waiting; later ones follow at 0.5 s
        // intervals. This comes last, after the unit has stopped and taken its cell.
        agent.InvokeRepeating(nameof(BattlePlayer.FindClosestTarget), 0, SearchPeriod);
    }

    public override void Exit(BattlePlayer agent)
    {
        LeaveCell(agent);
        // The timer belongs to the unit, not to this state, so it would go on searching in the
        // next state.
        agent.CancelInvoke(nameof(BattlePlayer.FindClosestTarget));
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        switch (message)
        {
            case BattleMessageType.NEW_FOUND_ATTACK_TARGET_POSITION:
            case BattleMessageType.FOUND_ATTACK_TARGET:
                agent.ChangeState(MoveAttackTargetState.Instance);
                break;
            case BattleMessageType.ALREADY_ATTACK_POSITION:
                agent.ChangeState(AttackTargetState.Instance);
                break;
            case BattleMessageType.FOUND_ATTACK_RANGE_TARGET:
                agent.ChangeAttackState();
                break;
        }
    }
}
