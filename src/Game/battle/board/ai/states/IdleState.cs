namespace Karvex.Battle.AI;

/// <summary>The state of all units between the fights. Scarecrows and units on the bench stay in this state during a fight.</summary>
public sealed class IdleState : UnitState<IdleState>
{
    private IdleState() { }

    public override void Enter(BattlePlayer agent)
    {
        StandStill(agent);
        agent.ChangeAnim("idle");
    }

    public override void Exit(BattlePlayer agent) => LeaveCell(agent);
}
