/*
 * Travels between the lobby and a battle in a real window, feeding the world the real duration of
 * each frame. Run prepares a guest in the lobby, and Journey then makes the round trips, all in
 * the same run. For each direction, it first requests the scene and then lets Measure step and
 * present frames until the new scene is visible. Later trips therefore find whatever the earlier
 * ones have already loaded.
 */
using System.Diagnostics;
using Engine;
using Karvex.Battle;
using Karvex.Desktop.Window;
using Karvex.Global;
using Karvex.Scenes;
using Karvex.Tests.Play;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Bench;

/// <summary>
/// Measures how long it takes to switch from the lobby to a battle and back, and whether the loading screen is animated smoothly.
/// </summary>
internal sealed class SceneChanges : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        using var window = new BenchWindow(device =>
        {
            var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
            using (var run = new ProgramRun(folder, step: null))
            {
                run.World.Service<Engine.Screen>().Resize(device.Viewport.Width, device.Viewport.Height);
                run.World.Service<Renderer>().Painter = new Painter(new DeviceGraphics(device, run.World.Clock));
                run.BeginAsGuest("Robin");
                run.EnterLobby();
                // Stay in the lobby for a while, because even the fastest players spend a few seconds there.
                for (var frame = 0; frame < 300; frame++) run.World.Step(1 / 60.0);
                var journey = new Journey(run, device, report);
                for (var i = 0; i < (isTrial ? 1 : 5); i++) journey.GoThereAndBack();
            }

            // The run must be disposed of before its data folder is deleted.
            Directory.Delete(folder, recursive: true);
        });
        window.Run();
    }

    private sealed class Journey(ProgramRun run, GraphicsDevice device, Action<string> report)
    {
        public void GoThereAndBack()
        {
            var common = run.Find<CommonObject>()!;
            common.serverConnector.StartStageBattle(1, false, false);
            // Both conditions are needed. The new scene may exist while the loading window still
            // covers it, and a hidden window alone doesn't tell which scene is there.
            Measure("into a battle", () => run.Find<BattleMain>() != null && !common.loadingWindow.Object.IsActive);
            common.LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true);
            Measure("into the lobby", () => run.Find<LobbyMain>() != null && !common.loadingWindow.Object.IsActive);
        }

        private void Measure(string where, Func<bool> hasArrived)
        {
            var (start, last, elapsed) = (Stopwatch.GetTimestamp(), Stopwatch.GetTimestamp(), 0.0);
            var (frames, longest, busiest) = (0, 0.0, 0.0);
            // The limit ends the loop if the scene never appears. The report then shows the time
            // until the limit, not an arrival.
            for (; !hasArrived() && frames < 100_000; frames++)
            {
                // This is CPU time, so waiting in Present doesn't count, and neither does work on
                // other threads. The difference from the longest frame shows how much of a delay
                // was spent outside this thread's own work.
                var worked = ThreadTime.Milliseconds;
                run.World.Step(elapsed);
                device.Present();
                busiest = Math.Max(busiest, ThreadTime.Milliseconds - worked);
                // The duration of this frame becomes the step of the next one, as in a normal game
                // loop. After a frame of 0.016 s, the world advances by 0.016 s, and the frame
                // counts as 16 ms. The first step is 0.
                elapsed = Stopwatch.GetElapsedTime(last).TotalSeconds;
                last = Stopwatch.GetTimestamp();
                longest = Math.Max(longest, elapsed * 1000);
            }

            report($"{where}: {Stopwatch.GetElapsedTime(start).TotalSeconds:0.00} s (under 1), the longest frame {longest:0} ms (under 100), "
                + $"of which the game's own work at most {busiest:0} ms");
        }
    }
}
