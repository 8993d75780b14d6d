using System.Diagnostics;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>A new player's first stage, 20 rounds with all windows and the real server, without a window of its own.</summary>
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
            for (var i = 0; i < (isTrial ? 1 : 5); i++)
            {
                var (watch, worked) = (Stopwatch.StartNew(), ThreadTime.Milliseconds);
                var round = player.PlayStage(1);
                report($"{round} rounds in {watch.Elapsed.TotalSeconds:0.0} s (under 2), "
                    + $"of which {(ThreadTime.Milliseconds - worked) / 1000:0.0} s are the game's own work");
            }
        }

        Directory.Delete(folder, recursive: true);
    }
}
