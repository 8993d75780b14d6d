/*
 * Walks the unit along a path while messages about the target, the path and other units decide
 * what comes next. Reaching attack range starts an attack, a lost target or failed path leads back
 * to the search, and a blocked cell leads to avoidance.
 */
namespace Karvex.Battle.AI;

/// <summary>The state of a unit that walks until its target is in range. At each cell, the unit chooses a target again.</summary>
public sealed class MoveAttackTargetState : UnitState<MoveAttackTargetState>
{
    private MoveAttackTargetState() { }

    /// <summary>Seconds after which a unit that has not moved counts as stuck.</summary>
    private const float StuckPeriod = 2;

    public override void Enter(BattlePlayer agent)
    {
        // Record the position before the timer starts, because CheckSamePosition needs a
        // reference. With a period of 2, the checks come 2 s, 4 s and 6 s after entry.
        agent.SetCheckSamePosition();
        agent.InvokeRepeating(nameof(BattlePlayer.CheckSamePosition), StuckPeriod, StuckPeriod);
        agent.EnableAIPath(true);
        // Keep this last: messages are handled immediately, so one sent from here can already move
        // the unit to another state.
        agent.SetAttackTargetPosition();
    }

    public override void Execute(BattlePlayer agent) => agent.CheckValidDestination();

    public override void Exit(BattlePlayer agent)
    {
        agent.CancelInvoke(nameof(BattlePlayer.CheckSamePosition));
        StopWalking(agent);
        // Drops a request that is still open, so that its result doesn't reach the unit in its
        // next state.
        agent.CancelPathRequest();
    }

    protected override void React(BattlePlayer agent, BattleMessageType message)
    {
        switch (message)
        {
            case BattleMessageType.NEW_FOUND_ATTACK_TARGET_POSITION:
                agent.SetAttackTargetPath();
                break;
            case BattleMessageType.ALREADY_ATTACK_POSITION:
            case BattleMessageType.FOUND_ATTACK_RANGE_TARGET:
                agent.ChangeAttackState();
                break;
            case BattleMessageType.PATH_ON_NEXT_SEGMENT:
                // Choose the target position first, so that the occupancy check that follows runs
                // after any change of course.
                agent.SetAttackTargetPosition();
                agent.CheckNextNodeOccupied();
                break;
            case BattleMessageType.NO_FOUND_ATTACK_RANGE_TARGET:
            case BattleMessageType.REACHED_PATH_NO_ATTACK_DISTANCE_TARGET:
            case BattleMessageType.INVALID_ATTACK_TARGET:
            case BattleMessageType.NO_ATTACK_TARGET_POSITION:
            case BattleMessageType.FAIL_PATH_COMPLETED:
            case BattleMessageType.DESTINATION_EQUAL_CURRENT_POSITION:
                SearchTarget(agent);
                break;
            case BattleMessageType.IS_ALREADY_OCCUPIED_NODE:
            case BattleMessageType.IS_EQUAL_NEXTSGEMENT_OTHER_PLAYER:
                agent.ChangeState(FindAvoidOtherPlayerState.Instance);
                break;
        }
    }
}
