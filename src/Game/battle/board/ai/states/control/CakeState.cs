namespace Karvex.Battle.AI.State;

/// <summary>A cake does nothing. It already looks like one when it gets here.</summary>
public sealed class CakeState : HoldingState<CakeState>
{
    private CakeState() { }

    public override void Enter(BattlePlayer agent)
    {
        if (agent.IsValid()) StandStill(agent);
    }

    public override void Exit(BattlePlayer agent)
    {
        if (agent.IsValid()) agent.ResetAnimationInfo();
        LeaveCell(agent);
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.TIME_OUT_CAKE) SearchTarget(agent);
    }
}
