namespace Karvex.Battle.AI.State;

/// <summary>Draws breath for a skill.</summary>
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
