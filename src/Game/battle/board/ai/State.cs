namespace Karvex.Battle.AI;

/// <summary>What an agent does at the moment. One object serves all agents, so it keeps nothing of its own.</summary>
public interface State<T>
{
    void Enter(T agent);

    /// <summary>Called once per step of the battle.</summary>
    void Execute(T agent);

    void Exit(T agent);

    /// <summary>True ends the message's way; only the global state has another state behind it.</summary>
    bool OnMessage(T agent, Telegram msg);
}
