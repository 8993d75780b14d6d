using System.Runtime.InteropServices;
using Engine;

namespace Karvex.Desktop.Start;

/// <summary>Writes crash reports for developers. The reports contain no player data.</summary>
internal static class CrashLog
{
    /// <summary>Writes a crash report and returns its path. If no folder is writable, returns the report itself.</summary>
    /// <param name="folders">The folders to try. The report is written to the first one that is writable.</param>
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
            version: {typeof(CrashLog).Assembly.GetName().Version!.ToString(3)}
            system: {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}, {RuntimeInformation.FrameworkDescription}
            scene: {world?.Scenes.Active.Name}
            seed: {world?.Options.Seed}
            frame: {world?.Clock.Frame}

            {fault}

            """;
}
