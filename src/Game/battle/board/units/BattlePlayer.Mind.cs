using Karvex.Battle.AI;

namespace Karvex.Battle;

/// <summary>Its state machine.</summary>
public sealed partial class BattlePlayer
{
    private readonly StateMachine<BattlePlayer> fsm = new();

    public void HandleMessage(Telegram telegram) => fsm.HandleMessage(telegram);

    /// <summary>One step of the battle.</summary>
    public void UpdateCustom() => fsm.Update();

    /// <param name="isChangeForce">Enters also the state that it is in already.</param>
    public void ChangeState(State<BattlePlayer>? state, bool isChangeForce = false) => fsm.ChangeState(state, isChangeForce);

    /// <summary>Whom it fought counts no more. Whoever is held in a state searches when that is over, and between rounds nobody does.</summary>
    public void SearchAnew()
    {
        if (Board.IsStartBattle() && GetCurrentState() is not IHoldsUnit) ChangeState(FindAttackTargetState.Instance);
    }

    public void ChangePreviousState() => fsm.ChangePreviousState();

    public State<BattlePlayer>? GetCurrentState() => fsm.GetCurrentState();

    /// <summary>Tells itself, at once: the answer may have changed its state before this returns.</summary>
    internal void Send(BattleMessageType message) => MessageDispatcher.Instance.DispatchMessage(0, Id, Id, message, null);
}
