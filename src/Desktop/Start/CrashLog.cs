using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.InteropServices;
using Engine;

namespace Karvex.Desktop.Start;

/// <summary>Writes crash reports for developers. The reports contain no player data.</summary>
internal static class CrashLog
{
    private const int MostMessages = 20;

    private static readonly ConcurrentQueue<string> messages = new();

    /// <summary>The name of the graphics card, or null until the window is open.</summary>
    public static string? Graphics { private get; set; }

    /// <summary>Keeps a log message for a crash report. Reports contain only the latest messages.</summary>
    public static void Keep(LogLevel level, string text)
    {
        messages.Enqueue($"{level}: {text}");
        if (messages.Count > MostMessages) messages.TryDequeue(out _);
    }

    /// <summary>Writes a crash report to the first folder that is writable.</summary>
    /// <returns>The path of the report, or the report itself if no folder is writable.</returns>
    public static string Write(Exception fault, World? world, params IEnumerable<string> folders)
    {
        var report = Describe(fault, world);
        foreach (var folder in folders)
        {
            var path = Path.Combine(folder, $"crash-{DateTime.UtcNow:yyyyMMdd-HHmmss}.log");
            try
            {
                Directory.CreateDirectory(folder);
                File.WriteAllText(path, report);
                return path;
            }
            catch (Exception refusal) when (refusal is IOException or UnauthorizedAccessException)
            {
                // Try the next folder.
            }
        }

        return report;
    }

    private static string Describe(Exception fault, World? world) =>
        $"""
            version: {typeof(CrashLog).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()!.InformationalVersion}
            system: {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}, {RuntimeInformation.FrameworkDescription}
            graphics: {Graphics}
            scene: {world?.Scenes.Active.Name}
            seed: {world?.Options.Seed}
            frame: {world?.Clock.Frame}

            {fault}

            log:
            {string.Join('\n', messages)}

            """;
}
