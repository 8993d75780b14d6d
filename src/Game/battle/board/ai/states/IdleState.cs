namespace Karvex.Battle.AI;

/// <summary>Waits for the round, or for the next one.</summary>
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
