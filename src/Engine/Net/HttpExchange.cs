namespace Engine;

/// <summary>One request and, from a later frame on, its outcome.</summary>
public sealed class HttpExchange : IWaitable
{
    private Action<HttpExchange>? then;

    public bool IsDone { get; private set; }

    /// <summary>Stands for a failed connection, a time-out, an error status and a refused address alike.</summary>
    public string? Error { get; private set; }

    public bool Succeeded => IsDone && Error == null;

    /// <summary>The whole answer; empty after a failure.</summary>
    public string Text { get; private set; } = "";

    internal void Then(Action<HttpExchange> action)
    {
        if (IsDone) action(this);
        else then += action;
    }

    internal void Complete(string text, string? error)
    {
        (Text, Error, IsDone) = (text, error, true);
        then?.Invoke(this);
    }
}
