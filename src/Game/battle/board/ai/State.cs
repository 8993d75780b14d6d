namespace Karvex.Battle.AI;

/// <summary>
/// A state that an agent can be in. All agents share one instance of each state, so a state must not store anything about an agent.
/// </summary>
public interface State<T>
{
    void Enter(T agent);

    /// <summary>Called once per step of the battle.</summary>
    void Execute(T agent);

    void Exit(T agent);

    /// <summary>Called when the agent receives a message.</summary>
    /// <returns>True if the message has been handled. If the global state returns false, the current state gets the message, too.</returns>
    bool OnMessage(T agent, Telegram msg);
}
