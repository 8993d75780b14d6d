namespace Karvex.Battle.AI.State;

/// <summary>The state of a unit that stands and fires in one direction until the skill's effect is over.</summary>
public sealed class SkillStandingFireAttackState : UnitState<SkillStandingFireAttackState>
{
    private SkillStandingFireAttackState() { }

    public override void Enter(BattlePlayer agent)
    {
        StopWalking(agent);
        agent.PlayerSkillAnim(true);
        agent.TakeFreeCell();
        agent.SetAttackAnimTimeScale();
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.ANIM_HIT_FREEZE) agent.FireSkillProjectileFixedDirection();
        if (message != BattleMessageType.TIME_OUT_STADING_FIRE) return;
        SearchTarget(agent);
        agent.SetRunAnimTimeScale();
    }
}
