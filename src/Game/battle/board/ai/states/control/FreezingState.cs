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

    /// <summary>A newer freeze holds it longer.</summary>
    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.TIME_OUT_FREEZING && !agent.HasAliveStatusEffect(StatusEffectType.Freezing)) SearchTarget(agent);
    }
}
