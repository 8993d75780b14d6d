using System.Runtime.InteropServices;
using Engine;

namespace Karvex.Desktop.Start;

/// <summary>What developers need to know about a crash. Nothing of the player's goes in.</summary>
internal static class CrashLog
{
    /// <param name="folders">The first one that can be written takes the report.</param>
    /// <returns>The report's path, or the report itself when there is no place for it.</returns>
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
                // The next folder may do.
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
