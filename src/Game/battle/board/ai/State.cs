namespace Karvex.Battle.AI;

/// <summary>A state of an agent. Must not store data about an agent, because all agents share one instance.</summary>
public interface State<T>
{
    void Enter(T agent);

    /// <summary>Called once per frame during a fight.</summary>
    void Execute(T agent);

    void Exit(T agent);

    /// <summary>Called when the agent receives a message.</summary>
    /// <returns>True if the message has been handled and must not be passed on.</returns>
    bool OnMessage(T agent, Telegram msg);
}
