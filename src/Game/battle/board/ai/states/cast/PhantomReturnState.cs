namespace Karvex.Battle.AI;

/// <summary>Charges through the ranks; its phantom follows later. Nothing stops it on the way.</summary>
public sealed class PhantomReturnState : HoldingState<PhantomReturnState>
{
    private PhantomReturnState() { }

    public override void Enter(BattlePlayer agent)
    {
        if (!agent.IsValid()) return;
        LeaveCell(agent);
        StopWalking(agent);
    }

    public override void Execute(BattlePlayer agent) => agent.UpdateSimpleMove();

    public override void Exit(BattlePlayer agent)
    {
        agent.RemoveChargeProjectile();
        agent.IsForceImmune = false;
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message != BattleMessageType.ARRIVED_SIMPLE_MOVE_GOAL_POSITION) return;
        agent.ReturnPhantomDelay();
        SearchTarget(agent);
        agent.CastSecondSkill();
    }
}
