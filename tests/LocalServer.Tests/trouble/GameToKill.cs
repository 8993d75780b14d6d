using System.Diagnostics;
using Engine.Tests;
using Karvex.UI.Window;

namespace Karvex.LocalServer.Tests;

/// <summary>Plays the game with its own server until the process is killed.</summary>
internal static class GameToKill
{
    /// <summary>
    /// Prints "lobby" with the number of tickets that the server has stored, and then "bought" for each new ticket that the game learns of.
    /// </summary>
    public static void Play(string folder, int seed)
    {
        using var run = new ProgramRun(folder);
        run.World.StepUntil(() => run.Find<UIAgreeTermOfUseWindow>() != null || run.Find<UILoginMainWindow>() is { touchToScreen.IsActive: true });
        if (run.Find<UIAgreeTermOfUseWindow>() != null)
        {
            run.BeginAsGuest("Robin");
            run.Server.MakeRich(1);
        }

        var account = Peer.Send<GetAccountResponse>($"{run.Server.Address}/account/getAccount", ProgramRun.Store.accessToken, "{}");
        run.EnterLobby();
        var known = account.itemData.Find(item => item.itemDid == BusyPlayer.Item)!.stackCount;
        run.Find<CommonObject>()!.serverConnector.GetAccount();
        run.World.StepUntil(() => Count() == known);
        Console.WriteLine($"lobby {known}");
        for (var player = new BusyPlayer(run, seed); ; player.Step())
        {
            for (; known < Count(); known++) Console.WriteLine("bought");
            known = Count();
        }
    }

    /// <returns>The faults.</returns>
    public static List<string> KillAgainAndAgain(int count, int seed, Action<string> tell)
    {
        var folder = Directory.CreateTempSubdirectory("karvex-kill").FullName;
        var faults = new List<string>();
        var random = new Random(seed);
        int? heard = null;
        for (var i = 0; i < count && faults.Count < 5; i++)
        {
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(GameToKill).Assembly.Location, "play", folder, $"{seed + i}"])
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
            var errors = game.StandardError.ReadToEndAsync();
            var told = new List<string>();
            game.OutputDataReceived += (_, line) =>
            {
                lock (told) if (line.Data != null) told.Add(line.Data);
            };
            game.BeginOutputReadLine();
            if (!SpinWait.SpinUntil(() => Entry(told) != null || game.HasExited, TimeSpan.FromMinutes(10)))
                faults.Add($"Start {i} does not lead into the lobby.");
            // Kill the game up to three seconds after it has reached the lobby.
            if (!game.HasExited) game.WaitForExit(random.Next(3000));
            if (game.HasExited) faults.Add($"Start {i} has ended by itself: {errors.Result}");
            else game.Kill();
            game.WaitForExit();
            if (Entry(told) is not [_, var owned]) continue;
            // The server may have completed one more purchase that the killed game didn't learn of.
            if (int.Parse(owned) is var has && heard != null && (has < heard || has > heard + 1))
                faults.Add($"Start {i}: the game had {heard} bought things, and now there are {has}.");
            heard = has + told.Count(static line => line == "bought");
            if (i % 20 == 19) tell($"{i + 1} kills, {heard} bought things");
        }

        Directory.Delete(folder, recursive: true);
        return faults;
    }

    private static int Count() => ProgramRun.Store.items.Find(item => item.itemDid == BusyPlayer.Item)?.stackCount ?? 0;

    private static string[]? Entry(List<string> told)
    {
        lock (told) return told.Find(static line => line.StartsWith("lobby "))?.Split(' ');
    }
}
