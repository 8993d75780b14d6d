namespace Engine;

/// <summary>
/// Tracks whether the running code was triggered by the player's input. If so, the player expects its effects, such as a new window.
/// </summary>
public sealed partial class Input
{
    /// <summary>Whether the running code was triggered by the player's input.</summary>
    public bool IsCause { get; private set; }

    /// <summary>Sets <see cref="IsCause"/> until the returned scope is disposed.</summary>
    public CauseScope Answer(bool isCause = true)
    {
        var scope = new CauseScope(this, IsCause);
        IsCause = isCause;
        return scope;
    }

    public readonly struct CauseScope(Input input, bool before) : IDisposable
    {
        public void Dispose() => input.IsCause = before;
    }
}
