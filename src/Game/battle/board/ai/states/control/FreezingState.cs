using Karvex.Misc;

namespace Karvex.Battle.AI.State;

public sealed class FreezingState : HoldingState<FreezingState>
{
    private FreezingState() { }

    public override void Enter(BattlePlayer agent)
    {
        StandStill(agent);
        agent.Freeze();
    }

    public override void Exit(BattlePlayer agent)
    {
        if (agent.IsValid()) agent.UnFreeze();
        LeaveCell(agent);
    }

    /// <summary>Ends the state when the freeze ends, unless a newer freeze is still active.</summary>
    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.TIME_OUT_FREEZING && !agent.HasAliveStatusEffect(StatusEffectType.Freezing)) SearchTarget(agent);
    }
}
