/*
 * Handles the two messages whose response doesn't depend on the unit's current state. Returning
 * true makes StateMachine.HandleMessage stop here, so the current state never sees them; any other
 * message returns false and goes on.
 */
namespace Karvex.Battle.AI.State;

/// <summary>Receives every message before the unit's current state does.</summary>
public sealed class GlobalState : UnitState<GlobalState>
{
    private GlobalState() { }

    public override bool OnMessage(BattlePlayer agent, Telegram msg)
    {
        switch (msg.battleMessageType)
        {
            case BattleMessageType.ATTACK_TARGET_MOVING_TO_ATTACK_RANGE:
                agent.ChangeAttackState();
                return true;
            case BattleMessageType.TIME_OUT_WHEEL_WIND:
                agent.FinishWheelWind();
                return true;
            default:
                return false;
        }
    }
}
