namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The engine's log. Messages are written as they are, so use <see cref="Escape"/> for untrusted text.</summary>
public static class Log
{
    /// <summary>Raised for each entry that is written. Handlers print or store it.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>The lowest level that is written.</summary>
    public static LogLevel Least { get; set; }

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Escapes line breaks and other control characters in untrusted text, so that it can't forge log entries.</summary>
    public static string Escape(string text) =>
        string.Concat(text.Select(c => char.IsControl(c) ? $"\\u{(int)c:x4}" : c.ToString()));

    private static void Write(LogLevel level, string text)
    {
        if (level >= Least) Written?.Invoke(level, text);
    }
}
