using Xunit.Runner.InProc.SystemConsole;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Runs this assembly as a program: the tests, the processes that they start and kill, and long tests, which print the faults that they find. For
/// example, "dotnet run -c Release --project tests/LocalServer.Tests -- kills 200" kills the running game 200 times. The others are "line 60"
/// (minutes of play over a bad connection), "boards 5000" (steps), "buttons" (the buttons of the lobby), "fresh 1 20" (random players with these
/// seeds) and "battles 1 20" (random battles with these seeds over a bad connection).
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
                return Tell(BadConnectionRun.Play(60 * double.Parse(minutes), seed is [var one] ? int.Parse(one) : 1, Console.WriteLine));
            case ["boards", var steps]:
                using (var boards = new ArrangedBoardTests()) boards.CompareBoards(int.Parse(steps));
                return Tell([]);
            case ["buttons"]: return Tell(ButtonWalk.PressAll(Console.WriteLine));
            case ["fresh", var first, var last]: return Tell(FreshStartWalk.Walk(int.Parse(first), int.Parse(last), Console.WriteLine));
            case ["battles", var first, var last]: return Tell(BadConnectionWalk.Walk(int.Parse(first), int.Parse(last), Console.WriteLine));
            case [[>= 'a' and <= 'z', ..], ..]:
                Console.Error.WriteLine("kills COUNT | line MINUTES [SEED] | boards STEPS | buttons | fresh FIRST LAST | battles FIRST LAST");
                return 1;
            default: return await ConsoleRunner.Run(words); // All options of the test runner start with a sign.
        }
    }

    private static int Tell(List<string> faults)
    {
        Console.WriteLine(faults.Count == 0 ? "Nothing was wrong." : $"{faults.Count} faults:\n{string.Join('\n', faults)}");
        return faults.Count == 0 ? 0 : 1;
    }
}
