namespace Karvex.Battle.AI.State;

/// <summary>The state of a unit that stands still until the effect of its skill ends, and then casts the skill that follows.</summary>
public sealed class SkillStandInPlaceDurationState : UnitState<SkillStandInPlaceDurationState>
{
    private SkillStandInPlaceDurationState() { }

    public override void Enter(BattlePlayer agent)
    {
        StandStill(agent);
        agent.PlayerSkillAnim(false);
    }

    public override void Exit(BattlePlayer agent)
    {
        LeaveCell(agent);
        agent.ClearStandInSkillProjectile();
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message != BattleMessageType.TIME_OUT_STAND_IN_DURATION) return;
        SearchTarget(agent);
        agent.CastSecondSkill();
    }
}
