using System.Diagnostics;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>Plays a new player's first stage of 20 rounds, with all windows of the game and the real server.</summary>
internal sealed class StageRun : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
        using (var run = new ProgramRun(folder, seed: 1))
        {
            run.BeginAsGuest("Robin");
            run.EnterLobby();
            var player = new ScriptedPlayer(run.World);
            var total = 0.0;
            for (var i = 0; i < (isTrial ? 1 : 5); i++)
            {
                var (watch, worked, before) = (Stopwatch.StartNew(), ThreadTime.Milliseconds, player.Battles);
                var round = player.PlayStage(1);
                total += watch.Elapsed.TotalSeconds;
                // Report the number of battles, because the player may press "Play again", which starts another one.
                report($"{player.Battles - before} times {round} rounds in {watch.Elapsed.TotalSeconds:0.0} s, "
                    + $"of which {(ThreadTime.Milliseconds - worked) / 1000:0.0} s are the game's own work");
            }

            // Report the average, because the duration of a battle varies, and the first battle also loads the code.
            report($"on average {total / player.Battles:0.0} s (under 2)");
        }

        Directory.Delete(folder, recursive: true);
    }
}
