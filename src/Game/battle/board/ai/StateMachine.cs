using Karvex.Battle.AI.State;

namespace Karvex.Battle.AI;

/// <summary>Leads one agent from state to state. Messages reach the global state first, then the current one.</summary>
public sealed class StateMachine<T> where T : class
{
    private State<T>? currentState;
    private State<T>? previousState;
    private State<T>? globalState;

    public T? Owner { get; set; }

    public void SetGlobalState(State<T>? state) => globalState = state;

    /// <summary>Death is final, and waits for a unit to land. Entering may lead on to a further state before this returns.</summary>
    /// <param name="isForceChange">Leaves and enters also the state that it is in already.</param>
    public void ChangeState(State<T>? newState, bool isForceChange)
    {
        if (newState == null || Owner == null || currentState is DeathState) return;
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

    /// <summary>Takes the state's place without leaving or entering one.</summary>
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
