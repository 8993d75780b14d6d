using Xunit.Runner.InProc.SystemConsole;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// This assembly as a program: its tests, what they start and kill, and long trials, which say what they found:
/// "dotnet run -c Release --project tests/LocalServer.Tests -- kills 200", "line 60" for so many minutes of game time,
/// "boards 5000" for so many steps, "buttons" for all that the lobby offers, "fresh 1 20" for the random players of these seeds, and "battles 1 20"
/// for the same on a bad line.
/// </summary>
internal static class Program
{
    private static async Task<int> Main(string[] words)
    {
        switch (words)
        {
            case ["serve", .. var folders]: KilledServerTests.Serve(folders); return 0;
            case ["play", var folder, var seed]: GameToKill.Play(folder, int.Parse(seed)); return 0;
            case ["kills", var count]: return Tell(GameToKill.KillAgainAndAgain(int.Parse(count), seed: 1, Console.WriteLine));
            case ["line", var minutes, .. var seed]:
                return Tell(BadLineRun.Play(60 * double.Parse(minutes), seed is [var one] ? int.Parse(one) : 1, Console.WriteLine));
            case ["boards", var steps]:
                using (var boards = new ArrangedBoardTests()) boards.CompareBoards(int.Parse(steps));
                return Tell([]);
            case ["buttons"]: return Tell(ButtonWalk.PressAll(Console.WriteLine));
            case ["fresh", var first, var last]: return Tell(FreshStartWalk.Walk(int.Parse(first), int.Parse(last), Console.WriteLine));
            case ["battles", var first, var last]: return Tell(BadLineWalk.Walk(int.Parse(first), int.Parse(last), Console.WriteLine));
            case [[>= 'a' and <= 'z', ..], ..]:
                Console.Error.WriteLine("kills COUNT | line MINUTES [SEED] | boards STEPS | buttons | fresh FIRST LAST | battles FIRST LAST");
                return 1;
            default: return await ConsoleRunner.Run(words); // All its options begin with a sign.
        }
    }

    private static int Tell(List<string> faults)
    {
        Console.WriteLine(faults.Count == 0 ? "Nothing was wrong." : $"{faults.Count} faults:\n{string.Join('\n', faults)}");
        return faults.Count == 0 ? 0 : 1;
    }
}
