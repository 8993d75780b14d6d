namespace Karvex.Battle.AI;

/// <summary>
/// The state of a unit that plays a skill's animation. The skill takes effect when the animation raises its event <c>HitFreeze</c>.
/// </summary>
public sealed class SkillCastState : UnitState<SkillCastState>
{
    private SkillCastState() { }

    public override void Enter(BattlePlayer agent)
    {
        StopWalking(agent);
        agent.PlayerSkillAnim(false);
        agent.TakeFreeCell();
    }

    public override void Exit(BattlePlayer agent)
    {
        LeaveCell(agent);
        agent.RemoveSkillCastVisualEffect();
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.ANIM_HIT_FREEZE) agent.CastCastingSkill();
        else if (message == BattleMessageType.ATTACK_ANIM_END) agent.SkillAttackAnimEnd();
    }
}
