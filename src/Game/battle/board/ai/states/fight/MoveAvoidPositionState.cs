namespace Karvex.Battle.AI;

/// <summary>
/// The state of a unit that walks around a blocking unit. <see cref="FindAvoidOtherPlayerState"/> has already set the unit's path.
/// </summary>
public sealed class MoveAvoidPositionState : UnitState<MoveAvoidPositionState>
{
    private MoveAvoidPositionState() { }

    /// <summary>Seconds between two checks of whether the unit may still enter the next cell.</summary>
    private const float CheckPeriod = 0.1f;

    public override void Enter(BattlePlayer agent)
    {
        agent.EnableAIPath(true);
        agent.InvokeRepeating(nameof(BattlePlayer.CheckValidNextSegmentPeriodic), 0, CheckPeriod);
    }

    public override void Execute(BattlePlayer agent) => agent.CheckValidDestination();

    public override void Exit(BattlePlayer agent) => agent.CancelInvoke(nameof(BattlePlayer.CheckValidNextSegmentPeriodic));

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        switch (message)
        {
            case BattleMessageType.IS_ALREADY_OCCUPIED_NODE:
                agent.ChangeState(FindAvoidOtherPlayerState.Instance);
                break;
            case BattleMessageType.DESTINATION_EQUAL_CURRENT_POSITION:
            case BattleMessageType.REACHED_PATH:
                SearchTarget(agent);
                break;
        }
    }
}
