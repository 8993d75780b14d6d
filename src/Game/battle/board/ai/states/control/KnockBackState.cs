namespace Karvex.Battle.AI.State;

/// <summary>The state of a unit that is pushed back along the ground. Its animation is paused.</summary>
public sealed class KnockBackState : HoldingState<KnockBackState>
{
    private KnockBackState() { }

    public override void Enter(BattlePlayer agent)
    {
        LeaveCell(agent);
        agent.SetAnimTimeScale(0);
    }

    public override void Exit(BattlePlayer agent)
    {
        agent.StopKnockBack();
        agent.SetAnimTimeScale(1);
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.KNOCK_BACK_END) SearchTarget(agent);
    }
}
