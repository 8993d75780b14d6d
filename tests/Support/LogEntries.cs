namespace Engine.Tests;

/// <summary>The log entries that are written until this list is disposed.</summary>
public sealed class LogEntries : List<string>, IDisposable
{
    public LogEntries() => Log.Written += Keep;

    public void Dispose() => Log.Written -= Keep;

    private void Keep(LogLevel level, string text) => Add(text);
}
