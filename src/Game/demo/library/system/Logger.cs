using Engine;

namespace Brenmoor.System;

/// <summary>Writes messages with a prefix to the engine's log, and skips messages that are less important than the set log level.</summary>
public sealed class Logger(string prefix)
{
    public enum LogLevel { Error, Warning, Info, Trace, Verbose }

    private LogLevel logLevel = LogLevel.Info;

    public void SetLogLevel(LogLevel level) => logLevel = level;

    public string AttachPrefix(string message) => $"[{prefix}] {message}";

    public void Error(string message)
    {
        if (logLevel >= LogLevel.Error) Log.Error(AttachPrefix(message));
    }

    public void Warning(string message)
    {
        if (logLevel >= LogLevel.Warning) Log.Warning(AttachPrefix(message));
    }

    public void Info(string message) => WritePlain(LogLevel.Info, message);

    public void Trace(string message) => WritePlain(LogLevel.Trace, message);

    public void Verbose(string message) => WritePlain(LogLevel.Verbose, message);

    private void WritePlain(LogLevel level, string message)
    {
        if (logLevel >= level) Log.Info(AttachPrefix(message));
    }
}
