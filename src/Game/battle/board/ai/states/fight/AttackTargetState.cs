/*
 * Keeps the unit on its cell and lets animation events drive the attack. Enter starts the
 * animation; its hit event and its end event are each passed on to the unit. The loop has no timer
 * here: it lasts until a message reports that the target is gone, invalid or out of range.
 */
namespace Karvex.Battle.AI;

/// <summary>The state of a unit that attacks repeatedly while its target is in range.</summary>
public sealed class AttackTargetState : UnitState<AttackTargetState>
{
    private AttackTargetState() { }

    public override void Enter(BattlePlayer agent)
    {
        StandStill(agent);
        agent.PlayAttackAnim();
    }

    public override void Exit(BattlePlayer agent) => LeaveCell(agent);

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        switch (message)
        {
            case BattleMessageType.ATTACK_ANIM_END:
                agent.StartHitFreeze();
                break;
            case BattleMessageType.ANIM_HIT_FREEZE:
                agent.AttackAnimHitFreeze();
                break;
            case BattleMessageType.DISAPEEAR_ATTACK_TARGET:
            case BattleMessageType.INVALID_ATTACK_TARGET:
            case BattleMessageType.OUT_OF_ATTACK_RANGE:
                SearchTarget(agent);
                break;
        }
    }
}
