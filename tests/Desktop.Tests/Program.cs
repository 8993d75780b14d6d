using Xunit.Runner.InProc.SystemConsole;

namespace Karvex.Desktop.Tests;

/// <summary>
/// The entry point of this assembly. Runs the tests, or the process that one of them starts and kills. "dotnet run -c Release --project
/// tests/Desktop.Tests -- quits 100" starts and quits the game 100 times and prints how long quitting took.
/// </summary>
internal static class Program
{
    private const int LongestQuit = 2000; // Milliseconds.

    private static async Task<int> Main(string[] words)
    {
        switch (words)
        {
            case ["settings", var folder]: KilledProgramTests.ChangeSettings(folder); return 0;
            case ["quits", var count]: return TimeQuits(int.Parse(count));
            case [[>= 'a' and <= 'z', ..], ..]: Console.Error.WriteLine("quits COUNT"); return 1;
            default: return await ConsoleRunner.Run(words); // Options of the test runner never begin with a letter.
        }
    }

    private static int TimeQuits(int count)
    {
        using var screen = new VirtualScreen();
        var folder = Directory.CreateTempSubdirectory("karvex-quits").FullName;
        var chance = new Random(1);
        var times = Enumerable.Range(0, count)
            .Select(_ => GameProcess.TimeToQuit(screen.Name, chance.Next(300, 6000), "--size", "640x360", "--data", folder)).ToList();
        Directory.Delete(folder, recursive: true);
        var late = times.Count(static time => time > LongestQuit);
        Console.WriteLine($"{times.Count} quits took {times.Min()} to {times.Max()} ms, on average {times.Average():0}; {late} took longer than {LongestQuit} ms.");
        return late == 0 ? 0 : 1;
    }
}
