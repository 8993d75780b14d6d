/*
 * Holds the unit on a cell in its idle animation until TIME_OUT_STUN arrives, then sends it to
 * search for a target. Leaving frees the cell.
 */
namespace Karvex.Battle.AI.State;

public sealed class StunState : HoldingState<StunState>
{
    private StunState() { }

    public override void Enter(BattlePlayer agent)
    {
        if (!agent.IsValid()) return;
        StandStill(agent);
        agent.ChangeAnim("idle");
    }

    public override void Exit(BattlePlayer agent) => LeaveCell(agent);

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.TIME_OUT_STUN) SearchTarget(agent);
    }
}
