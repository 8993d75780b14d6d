/*
 * Tests crash reports both by calling CrashLog directly and by letting the real game crash in a
 * process of its own. Write normally returns the path of the saved report, but the text itself if
 * no folder can be used.
 */
using System.Diagnostics;
using Engine;
using Karvex.Desktop.Start;

namespace Karvex.Desktop.Tests;

public class CrashLogTests
{
    [Fact]
    public void A_crash_report_describes_the_state_of_the_game_and_the_system()
    {
        var folder = Directory.CreateTempSubdirectory("karvex-crash").FullName;
        var world = new World(new WorldOptions { Seed = 42, FixedStep = 1 });
        world.Scenes.Register("Cave", _ => { });
        world.Scenes.Load("Cave");
        for (var i = 0; i < 3; i++) world.Step(0);
        CrashLog.Graphics = "Pencil 3000";
        // One message more than the log keeps: the first must drop out and the second must stay.
        // The full stop distinguishes "message 1." from "message 11.".
        for (var i = 1; i <= 21; i++) CrashLog.Keep(LogLevel.Info, $"message {i}.");
        var report = File.ReadAllText(CrashLog.Write(new InvalidOperationException("boom"), world, folder));
        string[] parts = ["version: 1.", "system: ", "graphics: Pencil 3000\n", "scene: Cave\n", "seed: 42\n", "boom", "message 2.\n", "message 21."];
        Assert.All(parts, part => Assert.Contains(part, report));
        Assert.DoesNotContain("message 1.", report);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_text_of_a_crash_report_is_returned_if_the_report_cannot_be_saved()
    {
        // Use a file as the parent of a folder, so that the folder can't be created.
        var file = Path.GetTempFileName();
        Assert.Contains("boom", CrashLog.Write(new InvalidOperationException("boom"), null, file, Path.Combine(file, "more")));
        File.Delete(file);
    }

    [Fact]
    public void A_crash_in_another_thread_is_reported()
    {
        // The folder is only named here, not created, so the game has to create it before it can
        // save the report.
        var folder = Path.Combine(Path.GetTempPath(), $"karvex-crash-{Guid.NewGuid():N}");
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "karvex"), ["--headless", "--gallery", "--data", folder])
        {
            RedirectStandardOutput = true, RedirectStandardError = true,
        };
        // The .NET runtime runs the startup hook in this assembly before the game's Main method.
        start.Environment["DOTNET_STARTUP_HOOKS"] = typeof(StartupHook).Assembly.Location;
        using var game = Process.Start(start)!;
        // A game that hangs is ended here, and the check below then fails if no report was
        // written.
        if (!game.WaitForExit(GameProcess.LongestRun)) game.Kill();
        Assert.Contains("boom", File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "crash-*.log"))));
        Directory.Delete(folder, recursive: true);
    }
}
