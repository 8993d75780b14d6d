namespace Karvex.Battle.AI;

/// <summary>The state of a blocked unit that looks for a free neighbouring cell, to walk around the unit in its way.</summary>
public sealed class FindAvoidOtherPlayerState : UnitState<FindAvoidOtherPlayerState>
{
    private FindAvoidOtherPlayerState() { }

    /// <summary>Seconds between two searches for a free cell.</summary>
    private const float SearchPeriod = 0.5f;

    public override void Enter(BattlePlayer agent)
    {
        StopWalking(agent);
        agent.InvokeRepeating(nameof(BattlePlayer.FindAvoidPlayerPosition), 0, SearchPeriod);
    }

    public override void Exit(BattlePlayer agent) => agent.CancelInvoke(nameof(BattlePlayer.FindAvoidPlayerPosition));

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        switch (message)
        {
            case BattleMessageType.DISAPEEAR_ATTACK_TARGET:
            case BattleMessageType.FAIL_FIND_AVOID_POSITION:
                SearchTarget(agent);
                break;
            case BattleMessageType.FOUND_AVOID_PLAYER_POSITION:
                agent.ChangeState(MoveAvoidPositionState.Instance);
                break;
        }
    }
}
