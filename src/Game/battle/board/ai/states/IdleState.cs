namespace Karvex.Battle.AI;

/// <summary>The state of a unit that isn't fighting.</summary>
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
