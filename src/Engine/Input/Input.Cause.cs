namespace Engine;

/// <summary>Whoever has pressed something expects what it brings. All else surprises him.</summary>
public sealed partial class Input
{
    /// <summary>What happens now follows from a press or a key, and does not come by itself.</summary>
    public bool IsCause { get; private set; }

    /// <summary>Says so of all that happens until the scope ends.</summary>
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
