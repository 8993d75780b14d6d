/*
 * Starts a game server twice on the same folder. The first is filled with accounts and closed, so
 * that the second start, which is timed, finds their data. Visit then enters with the first 20
 * names; player 0 sends the timed requests while the others keep asking for quests, and the
 * longest wait among them is reported too. All visitors share one HTTP client.
 */
using System.Diagnostics;
using Karvex.LocalServer;

namespace Karvex.Bench;

/// <summary>
/// Measures how long a server with 10,000 accounts takes to start, and to respond to the first requests for rankings and duels while others
/// are playing.
/// </summary>
internal sealed class ManyAccounts : IBenchmark
{
    private const int Others = 20;
    /// <summary>
    /// Limits both the accounts filled in parallel and the connections, so that filling does not
    /// queue for a connection.
    /// </summary>
    private const int AtOnce = 200;

    private readonly HttpClient web = new(new SocketsHttpHandler { MaxConnectionsPerServer = AtOnce }) { Timeout = TimeSpan.FromMinutes(2) };

    public void Run(Action<string> report, bool isTrial)
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "accounts-bench"); // The temporary folder may be in memory instead of on a disk.
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        var options = new GameServerOptions { DataFolder = folder, HasSpeakers = false };
        // A trial still makes 20 accounts, because Visit enters as players 0 to 19. The server
        // closes at the end of this statement, before the next one opens the folder.
        using (var server = GameServer.Start(options)) Fill(server.Address, isTrial ? Others : 10_000).Wait();

        var start = Stopwatch.GetTimestamp();
        using (var server = GameServer.Start(options))
        {
            report($"start {Stopwatch.GetElapsedTime(start).TotalSeconds:0.00} s (under 3)");
            Visit(server.Address, report).Wait();
        }

        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Fill and Visit must agree on the names, so that a number means the same player in both.
    /// </summary>
    private static string NameOf(int number) => $"Player{number}";

    private async Task Fill(string address, int count) =>
        await Parallel.ForAsync(0, count, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, async (number, _) =>
        {
            var player = await new ServerVisitor(web, address, NameOf(number)).Enter();
            // Only player 0 asks for a duel in Visit.
            if (number == 0) await OpenDuels(player);
            // Half of the players save a formation, so that others can meet them in a duel.
            if (number % 2 == 0) await player.Ask("/pvp/setFormation",
                """{"presetId":1,"battleMode":1,"pvpType":1,"characters":[{"characterId":1,"battleGrade":1,"positionIndex":7}]}""");
        });

    /// <summary>
    /// Clears scenes 1 and 2 in order. Each clear carries the token from the answer to its own
    /// start, so the two requests cannot run side by side.
    /// </summary>
    private static async Task OpenDuels(ServerVisitor player)
    {
        foreach (var scene in new[] { 1, 2 })
        {
            var started = await player.Ask("/battle/startStageBattle", $$"""{"sceneId":{{scene}},"presetId":1,"battleMode":1}""");
            await player.Ask("/battle/clearStageBattle", $$"""
                {"sceneId":{{scene}},"token":"{{ServerVisitor.BattleIn(started)}}","worldDifficulty":1,"mode":1,"clearedRound":20,"killMonsterCount":40,"presetId":1}
                """);
        }
    }

    private async Task Visit(string address, Action<string> report)
    {
        var players = await Task.WhenAll(Enumerable.Range(0, Others).Select(number => new ServerVisitor(web, address, NameOf(number)).Enter()));
        using var end = new CancellationTokenSource();
        // ToList starts the tasks now; a lazy query would start them only at WhenAll, after the
        // cancellation.
        var others = players[1..].Select(player => Task.Run(() => LongestWait(player, end.Token))).ToList();
        // The order matters: the ranking is asked for first, on a newly started server, and again
        // last for comparison.
        foreach (var (name, path, body) in new[]
        {
            ("ranking", "/lobby/getRankingInfo", "{}"), ("ranking of duels", "/pvp/getTopRanking", """{"pvpType":1}"""),
            ("duel", "/pvp/matchmaking", """{"pvpType":1}"""), ("second ranking", "/lobby/getRankingInfo", "{}"),
        })
        {
            var start = Stopwatch.GetTimestamp();
            var answer = await players[0].Ask(path, body);
            // Stop at a refusal, because a quick error would otherwise be reported as a fast
            // response.
            if (!answer.Contains("\"isSuccess\":true")) throw new InvalidOperationException($"{path}: {answer}");
            report($"{name} {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms (the first under 500)");
        }

        // Cancel before waiting, because the other players loop until then.
        await end.CancelAsync();
        report($"others waited at most {(await Task.WhenAll(others)).Max().TotalMilliseconds:0} ms meanwhile");
    }

    /// <summary>
    /// The token is checked only between requests, so the last request still finishes and counts.
    /// </summary>
    private static async Task<TimeSpan> LongestWait(ServerVisitor player, CancellationToken end)
    {
        var longest = TimeSpan.Zero;
        while (!end.IsCancellationRequested)
        {
            var start = Stopwatch.GetTimestamp();
            await player.Ask("/quest/getQuest", "{}");
            var wait = Stopwatch.GetElapsedTime(start);
            if (wait > longest) longest = wait;
        }

        return longest;
    }
}
