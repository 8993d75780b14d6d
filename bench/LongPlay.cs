using Karvex.Scenes;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>Simulates two days of play in one process, in the lobby and in battles. Memory must not grow after the first hour.</summary>
internal sealed class LongPlay : IBenchmark
{
    private const double Hour = 3600;

    public void Run(Action<string> report, bool isTrial)
    {
        var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
        using (var run = new ProgramRun(folder, step: 0.1f, sharesTime: true))
        {
            run.BeginAsGuest("Robin");
            run.EnterLobby();
            var player = new ScriptedPlayer(run.World);
            var (first, battles) = (0.0, 0);
            for (var hour = 1; hour <= (isTrial ? 1 : 48); hour++)
            {
                for (var end = run.World.Clock.UnscaledTime + (isTrial ? 1 : Hour); run.World.Clock.UnscaledTime < end;)
                {
                    // Wait until the player has enough entrance points for a battle.
                    if (ProgramRun.Store.account.entrancePoint < 5)
                    {
                        player.Wait(60);
                        continue;
                    }

                    player.PlayStage(1);
                    battles++;
                    run.WaitForLobby();
                    VisitWindows(run.Find<LobbyMain>()!, player);
                }

                var live = LiveMegabytes();
                if (hour == 1) first = live;
                report($"hour {hour}, {battles} battles: {live:0.0} MB live, {live - first:+0.0;-0.0;0.0} since the first hour");
            }
        }

        Directory.Delete(folder, recursive: true);
    }

    private static void VisitWindows(LobbyMain lobby, ScriptedPlayer player)
    {
        foreach (var open in (Action[])[lobby.OnClick_ShopBtn, lobby.OnClick_SummonBtn, lobby.OnClick_CharacterBtn, lobby.OnClick_QuestBtn,
            lobby.OnClick_MailBtn, lobby.OnClick_ProfileBtn, lobby.OnClick_CombatBtn, lobby.OnClick_OptionBtn])
        {
            open();
            player.Wait(3);
            player.PressBackKey();
            player.Wait(1);
        }
    }

    /// <summary>Returns the live memory. Collects twice, because objects with finalizers are only freed by the second collection.</summary>
    private static double LiveMegabytes()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        return GC.GetTotalMemory(forceFullCollection: true) / 1e6;
    }
}
