namespace Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The engine log. Texts are written exactly.</summary>
public static class Log
{
    /// <summary>The keeper of the entries: console, file, a test's list.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>What matters less is not written.</summary>
    public static LogLevel Least { get; set; }

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>Makes text from outside one harmless line, so that nobody can forge entries.</summary>
    public static string Escape(string text) =>
        string.Concat(text.Select(c => char.IsControl(c) ? $"\\u{(int)c:x4}" : c.ToString()));

    private static void Write(LogLevel level, string text)
    {
        if (level >= Least) Written?.Invoke(level, text);
    }
}
