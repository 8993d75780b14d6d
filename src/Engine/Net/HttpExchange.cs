namespace Engine;

/// <summary>An HTTP request and its response, which arrives in a later frame.</summary>
public sealed class HttpExchange : IWaitable
{
    private Action<HttpExchange>? then;

    public bool IsDone { get; private set; }

    /// <summary>The error message, or null. Failed connections, timeouts, error statuses and refused addresses are errors.</summary>
    public string? Error { get; private set; }

    public bool Succeeded => IsDone && Error == null;

    /// <summary>The text of the response, or an empty string after an error.</summary>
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
