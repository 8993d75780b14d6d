namespace Karvex.Battle.AI;

/// <summary>The state of a unit that charges to a position in a straight line.</summary>
public sealed class ChargePositionState : HoldingState<ChargePositionState>
{
    private ChargePositionState() { }

    public override void Enter(BattlePlayer agent)
    {
        if (!agent.IsValid()) return;
        LeaveCell(agent);
        StopWalking(agent);
    }

    public override void Execute(BattlePlayer agent) => agent.UpdateSimpleMove();

    public override void Exit(BattlePlayer agent) => agent.RemoveChargeProjectile();

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.ARRIVED_SIMPLE_MOVE_GOAL_POSITION) SearchTarget(agent);
    }
}
