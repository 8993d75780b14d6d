/*
 * Plays through a BadConnection for a span of game time and gathers what went wrong. Whenever the
 * bot is at rest, the game's account data is compared with the server's; the first difference or
 * exception ends the play. Requests carried out twice are added from the connection at the end.
 */
namespace Karvex.LocalServer.Tests;

/// <summary>Lets a bot play over a bad connection, and returns the faults.</summary>
internal static class BadConnectionRun
{
    public static List<string> Play(double seconds, int seed, Action<string> tell)
    {
        var folder = Directory.CreateTempSubdirectory("karvex-line").FullName;
        BadConnection line = null!;
        using var run = new ProgramRun(folder, contentHost: server => (line = new BadConnection(server, seed)).Address);
        run.BeginAsGuest("Robin");
        run.Server.MakeRich(1);
        run.EnterLobby();
        run.Find<CommonObject>()!.serverConnector.GetAccount();
        var faults = new List<string>();
        var compared = 0;
        var player = new BusyPlayer(run, seed)
        {
            AtRest = () =>
            {
                Compare(run, faults);
                compared++;
            },
        };
        // The sign-in and the first load of the account run over a good connection; trouble begins
        // only here.
        line.IsBad = true;
        try
        {
            for (var next = 0d; run.World.Clock.UnscaledTime < seconds && faults.Count == 0; player.Step())
            {
                // Skips only the report, since the loop header still steps the player; reports
                // come at the start and then every 300 seconds.
                if (run.World.Clock.UnscaledTime < next) continue;
                next = run.World.Clock.UnscaledTime + 300;
                tell($"{run.World.Clock.UnscaledTime / 60:0} min: {player.Battles} battles, {player.Actions} actions, {compared} accounts compared, "
            + $"{line.Lost} answers lost, {line.Doubled} requests doubled");
            }
        }
        catch (Exception fault)
        {
            faults.Add(fault.ToString());
        }

        line.Dispose();
        return [.. faults, .. line.Faults];
    }

    private static void Compare(ProgramRun run, List<string> faults)
    {
        var fresh = (ServerDataStore)Activator.CreateInstance(typeof(ServerDataStore), nonPublic: true)!;
        // Fills a separate store directly from the server, past the bad connection, so the running
        // game's data stays as it is.
        fresh.SetAccountResponse(Peer.Send<GetAccountResponse>($"{run.Server.Address}/account/getAccount", ProgramRun.Store.accessToken, "{}"));
        var (has, truth) = (StoreText.Of(ProgramRun.Store).Split('\n'), StoreText.Of(fresh).Split('\n'));
        if (!has.Order().SequenceEqual(truth.Order()))
            faults.Add($"The game shows\n{string.Join('\n', has.Except(truth))}\nand the server has\n{string.Join('\n', truth.Except(has))}");
    }
}
