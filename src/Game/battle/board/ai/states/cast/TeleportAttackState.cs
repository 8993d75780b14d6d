namespace Karvex.Battle.AI.State;

/// <summary>The state of a unit that strikes the target it has just teleported to.</summary>
public sealed class TeleportAttackState : UnitState<TeleportAttackState>
{
    private TeleportAttackState() { }

    public override void Enter(BattlePlayer agent)
    {
        StopWalking(agent);
        agent.PlayerSkillAnim(true);
        agent.TakeFreeCell();
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message == BattleMessageType.ANIM_HIT_FREEZE) agent.SkillDamageTarget();
        else if (message == BattleMessageType.ATTACK_ANIM_END) SearchTarget(agent);
    }
}
