namespace Engine;

/// <summary>
/// The distinction between effects that the player has triggered, and therefore expects, and effects that happen by themselves.
/// </summary>
public sealed partial class Input
{
    /// <summary>Whether the running code was triggered by a click, touch or key press of the player.</summary>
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
