/*
 * Starts a server on an empty data folder and lets simulated players send it requests on a fixed
 * schedule. Load signs in all players, then runs one Play loop for each of them against a common
 * clock. The loops run concurrently and share the fields for times and counts, hence the
 * concurrent bag and the interlocked increments. Run waits for all loops, stops the server and
 * then evaluates the times.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using Karvex.LocalServer;

namespace Karvex.Bench;

/// <summary>
/// Measures a server's response times to 2,000 requests per second from 200 players. Every change must be saved before the response.
/// </summary>
internal sealed class ServerRequests : IBenchmark
{
    private const int Players = 200;
    private const int PerSecond = 2000;

    // The requests of one visit to the lobby and one stage. TOKEN is replaced by the token of the battle.
    private static readonly (string Path, string Body)[] lap =
    [
        ("/lobby/getContentsAlarm", "{}"), ("/quest/getQuest", "{}"), ("/shop/getShop", "{}"), ("/lobby/getMails", "{}"),
        ("/battle/startStageBattle", """{"sceneId":1,"presetId":1,"battleMode":1}"""),
        ("/battle/clearStageBattle", """{"sceneId":1,"token":"TOKEN","worldDifficulty":1,"mode":1,"clearedRound":5,"killMonsterCount":40,"presetId":1}"""),
        ("/character/levelup", """{"characterId":1}"""), ("/lobby/draw/character", """{"drawType":1,"drawCountType":1,"pickupId":0}"""),
        ("/character/updateSquadMember", """{"presetId":2,"formationId":1,"characterId":3,"updateType":2}"""), ("/lobby/getChat", "{}"),
        ("/shop/buyProduct", """{"productId":304,"buyCount":1}"""), ("/lobby/mastery/init", """{"presetId":1,"category":0}"""),
    ];

    /// <summary>
    /// Each player waits for a response before sending again, so at most 200 requests are open at
    /// once. With as many connections, none has to queue in the client.
    /// </summary>
    private readonly HttpClient web = new(new SocketsHttpHandler { MaxConnectionsPerServer = Players });
    private readonly ConcurrentBag<double> times = [];
    /// <summary>
    /// Run sets the last two before the load starts. The counts are never reset, so an instance is
    /// meant for a single run.
    /// </summary>
    private int sent, refused, seconds, warmUp;

    public void Run(Action<string> report, bool isTrial)
    {
        (seconds, warmUp) = isTrial ? (1, 0) : (10, 2 * PerSecond);
        var folder = Path.Combine(AppContext.BaseDirectory, "server-bench"); // The temporary folder may be in memory instead of on a disk.
        // Data left behind by an interrupted run would otherwise carry over into this one.
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        using (var server = GameServer.Start(new GameServerOptions { DataFolder = folder, HasSpeakers = false })) Load(server.Address).Wait();
        Directory.Delete(folder, recursive: true);
        var sorted = times.Order().ToList();
        report($"{sorted.Count} requests in {seconds} s, {refused} refused by the rules");
        report($"median {At(0.5):0.0} ms (under 5), 95 % within {At(0.95):0.0} ms, 99 % within {At(0.99):0.0} ms, longest {sorted[^1]:0.0} ms");

        // Rounds the index down. Of 20,000 sorted times, 95 % leads to index 18,999.
        double At(double part) => sorted[(int)(part * (sorted.Count - 1))];
    }

    private async Task Load(string address)
    {
        // All accounts exist before the clock starts, so signing in neither delays the schedule
        // nor appears in the times.
        var players = await Task.WhenAll(Enumerable.Range(0, Players).Select(i => new ServerVisitor(web, address, $"Player{i}").Enter()));
        var clock = Stopwatch.StartNew();
        await Task.WhenAll(players.Select((player, i) => Play(player, clock, i)));
    }

    /// <summary>Sends each request at its planned time, or after the previous response if that arrives later.</summary>
    private async Task Play(ServerVisitor visitor, Stopwatch clock, int player)
    {
        var battle = "";
        // A full run has 10 * 2,000 + 4,000 requests, which makes 120 for each player. A trial has
        // 10 for each.
        for (var i = 0; i < (seconds * PerSecond + warmUp) / Players; i++)
        {
            // Each player sends every 0.1 s, shifted by 0.5 ms from the player before. Request 3
            // of player 50 is due at 3.25 * 0.1 = 0.325 s. The cast keeps the fraction, which
            // integer division would turn into 0.
            var due = TimeSpan.FromSeconds((i + player / (double)Players) * Players / PerSecond);
            var wait = due - clock.Elapsed;
            if (wait > TimeSpan.Zero) await Task.Delay(wait);
            // Players start at different places in the lap, so the server gets a mixture of
            // requests at any time.
            var (path, body) = lap[(i + player) % lap.Length];
            var start = Stopwatch.GetTimestamp();
            var answer = await visitor.Ask(path, body.Replace("TOKEN", battle));
            // The count covers all players together and rises when a response arrives. The first
            // 4,000 responses of a full run are thus left out of the times.
            if (Interlocked.Increment(ref sent) > warmUp) times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // Only an accepted start contains a battle token to read. The player keeps it for the
            // next request that clears the stage.
            if (answer.Contains("\"isSuccess\":false")) Interlocked.Increment(ref refused);
            else if (path.EndsWith("startStageBattle")) battle = ServerVisitor.BattleIn(answer);
        }
    }
}
