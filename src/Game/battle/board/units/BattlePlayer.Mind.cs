using Karvex.Battle.AI;

namespace Karvex.Battle;

/// <summary>The unit's state machine.</summary>
public sealed partial class BattlePlayer
{
    private readonly StateMachine<BattlePlayer> fsm = new();

    public void HandleMessage(Telegram telegram) => fsm.HandleMessage(telegram);

    /// <summary>Runs the current state. Called once per frame during a fight.</summary>
    public void UpdateCustom() => fsm.Update();

    /// <param name="isChangeForce">Whether to enter the state again if the unit is already in it.</param>
    public void ChangeState(State<BattlePlayer>? state, bool isChangeForce = false) => fsm.ChangeState(state, isChangeForce);

    /// <summary>Makes the unit search for a new target, if a fight is running.</summary>
    public void SearchAgain()
    {
        // Don't interrupt a state that holds the unit, such as a stun. That state starts the search when it ends.
        if (Board.IsStartBattle() && GetCurrentState() is not IHoldsUnit) ChangeState(FindAttackTargetState.Instance);
    }

    public void ChangePreviousState() => fsm.ChangePreviousState();

    public State<BattlePlayer>? GetCurrentState() => fsm.GetCurrentState();

    /// <summary>Sends a message to the unit itself. The unit handles the message immediately, which may change the unit's state.</summary>
    internal void Send(BattleMessageType message) => MessageDispatcher.Instance.DispatchMessage(0, Id, Id, message, null);
}
