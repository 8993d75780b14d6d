namespace Engine;

/// <summary>
/// Tracks whether the running code was triggered by the player's input. If so, the player expects its effects, such as a new window.
/// </summary>
public sealed partial class Input
{
    /// <summary>Whether the running code was triggered by the player's input.</summary>
    public bool IsCausedByPlayer { get; private set; }

    /// <summary>Sets <see cref="IsCausedByPlayer"/> until the returned scope is disposed.</summary>
    public CauseScope SetCausedByPlayer(bool isCausedByPlayer = true)
    {
        var scope = new CauseScope(this, IsCausedByPlayer);
        IsCausedByPlayer = isCausedByPlayer;
        return scope;
    }

    public readonly struct CauseScope(Input input, bool before) : IDisposable
    {
        public void Dispose() => input.IsCausedByPlayer = before;
    }
}
