namespace Karvex.Battle.AI.State;

/// <summary>Hears every message first, whatever the unit is doing.</summary>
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
