namespace Karvex.Battle.AI.State;

/// <summary>The state of a unit that has been turned into a cake. The status effect has already changed the unit's appearance.</summary>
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
