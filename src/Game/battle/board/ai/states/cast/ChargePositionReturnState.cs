namespace Karvex.Battle.AI;

/// <summary>The state of a unit that charges to a position and back. The unit keeps its cell during the charge.</summary>
public sealed class ChargePositionReturnState : HoldingState<ChargePositionReturnState>
{
    private ChargePositionReturnState() { }

    public override void Enter(BattlePlayer agent)
    {
        if (agent.IsValid()) StandStill(agent);
    }

    public override void Execute(BattlePlayer agent) => agent.UpdateSimpleMove();

    public override void Exit(BattlePlayer agent) => agent.RemoveChargeProjectile();

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.ARRIVED_CHARGE_RETURN_POS) agent.ChangeAnimSimpleMoveDirection();
        if (message != BattleMessageType.ARRIVED_SIMPLE_MOVE_GOAL_POSITION) return;
        SearchTarget(agent);
        agent.CastSecondSkill();
    }
}
