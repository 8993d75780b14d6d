using Karvex.Global;

namespace Karvex.Battle.AI.State;

/// <summary>The state of a unit that has been thrown into the air. A unit killed in the air is removed after it has landed.</summary>
public sealed class KnockbackJumpState : HoldingState<KnockbackJumpState>
{
    private KnockbackJumpState() { }

    public override void Enter(BattlePlayer agent)
    {
        if (!agent.IsValid()) return;
        StopWalking(agent);
        agent.ChangeAnim("thrown");
        agent.StartKnockBackJump(agent.finalAttackerPos);
    }

    public override void Exit(BattlePlayer agent) => agent.StopKnockBackJump();

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        if (message != BattleMessageType.TIME_OUT_KNOCKBACKJUMP) return;
        if (agent.IsDied() || agent.GetHpRate() <= 0)
        {
            Die(agent);
            return;
        }

        SearchTarget(agent);
    }

    private static void Die(BattlePlayer agent)
    {
        LeaveCell(agent);
        BattleMapManager.Instance.DeadPlayer(agent);
        agent.DestroyProcess();
    }
}
