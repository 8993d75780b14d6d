/*
 * Moves the unit every frame, with its cell released and normal walking off, until the arrival
 * message ends the dash.
 */
namespace Karvex.Battle.AI;

/// <summary>The state of a unit that dashes through other units and can't be stopped. See <c>SkillPhantomReturn</c>.</summary>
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
        // Cleared on exit rather than on arrival, so that immunity also ends when another state
        // change cuts the dash short.
        agent.IsForceImmune = false;
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message != BattleMessageType.ARRIVED_SIMPLE_MOVE_GOAL_POSITION) return;
        agent.ReturnPhantomDelay();
        // Leave this state before the second skill is cast, so that the cast doesn't start from
        // within the dash.
        SearchTarget(agent);
        agent.CastSecondSkill();
    }
}
