namespace Karvex.Battle.AI.State;

/// <summary>The state of a unit that plays a skill's casting animation, which comes before the skill itself.</summary>
public sealed class SkillCastingAnimState : UnitState<SkillCastingAnimState>
{
    private SkillCastingAnimState() { }

    public override void Enter(BattlePlayer agent)
    {
        StandStill(agent);
        agent.PlayCastingAnimName();
    }

    public override void Exit(BattlePlayer agent) => LeaveCell(agent);

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.ANIM_HIT_FREEZE) agent.ChangeSkillStateCastingSkill();
    }
}
