using Karvex.Battle.AI.State;

namespace Karvex.Battle.AI;

/// <summary>Stores and changes the state of one agent. The current state only gets messages that the global state doesn't handle.</summary>
public sealed class StateMachine<T> where T : class
{
    private State<T>? currentState;
    private State<T>? previousState;
    private State<T>? globalState;

    public T? Owner { get; set; }

    public void SetGlobalState(State<T>? state) => globalState = state;

    /// <summary>Changes the state, unless the agent is dead. The new state may immediately change the state again.</summary>
    /// <param name="isForceChange">Whether to enter the state again if the agent is already in it.</param>
    public void ChangeState(State<T>? newState, bool isForceChange)
    {
        if (newState == null || Owner == null || currentState is DeathState) return;
        // A unit that is killed in the air keeps flying until it lands.
        if (newState is DeathState && currentState is KnockbackJumpState) return;
        if (newState == currentState && !isForceChange) return;
        currentState?.Exit(Owner);
        SetCurrentState(newState);
        newState.Enter(Owner);
    }

    public void ChangePreviousState() => ChangeState(previousState, false);

    public void Update()
    {
        if (Owner != null) currentState?.Execute(Owner);
    }

    public bool HandleMessage(Telegram msg)
    {
        if (Owner == null) return false;
        return globalState?.OnMessage(Owner, msg) == true || currentState?.OnMessage(Owner, msg) == true;
    }

    public State<T>? GetCurrentState() => currentState;

    public State<T>? GetPreviousState() => previousState;

    /// <summary>Replaces the current state without calling <c>Exit</c> or <c>Enter</c>.</summary>
    public void SetCurrentState(State<T>? state)
    {
        previousState = currentState;
        currentState = state;
    }

    public void SetInitState(State<T> state)
    {
        SetCurrentState(state);
        if (Owner != null) state.Enter(Owner);
    }
}
