namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>
/// The log of the program. Messages are written unchanged, so untrusted text must be passed through <see cref="Escape"/>.
/// </summary>
public static class Log
{
    /// <summary>Raised for each log entry, so that handlers can print or store it.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>The minimum level of the entries that are written.</summary>
    public static LogLevel Least { get; set; }

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>
    /// Escapes line breaks and other control characters in untrusted text, so that the text can't look like a separate log entry.
    /// </summary>
    public static string Escape(string text) =>
        string.Concat(text.Select(c => char.IsControl(c) ? $"\\u{(int)c:x4}" : c.ToString()));

    private static void Write(LogLevel level, string text)
    {
        if (level >= Least) Written?.Invoke(level, text);
    }
}
