using System.Runtime.InteropServices;
using Engine;

namespace Karvex.Desktop.Start;

/// <summary>What developers need to know about a crash. Nothing of the player's goes in.</summary>
internal static class CrashLog
{
    public static string Write(Exception fault, World? world, string folder)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, $"crash-{DateTime.UtcNow:yyyyMMdd-HHmmss}.log");
        File.WriteAllText(path, $"""
            version: {typeof(CrashLog).Assembly.GetName().Version!.ToString(3)}
            system: {RuntimeInformation.OSDescription}, {RuntimeInformation.ProcessArchitecture}, {RuntimeInformation.FrameworkDescription}
            scene: {world?.Scenes.Active.Name}
            seed: {world?.Options.Seed}
            frame: {world?.Clock.Frame}

            {fault}

            """);
        return path;
    }
}
