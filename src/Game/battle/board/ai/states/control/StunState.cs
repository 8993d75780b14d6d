namespace Karvex.Battle.AI.State;

public sealed class StunState : UnitState<StunState>
{
    private StunState() { }

    public override void Enter(BattlePlayer agent)
    {
        if (!agent.IsValid()) return;
        StopWalking(agent);
        agent.ChangeAnim("idle");
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.TIME_OUT_STUN) SearchTarget(agent);
    }
}
