/*
 * Plays one scripted game inside a window and stops at three points to measure the scene on
 * display. Play brings the game to each point, and MeasuredScene then measures it twice: first on
 * the real device against a bare sprite batch, then without a device to count allocations and draw
 * calls. Both share the renderer of the world, whose Painter decides where frames go. The order of
 * the scenes matters, because each one is reached by playing on from the one before.
 */
using System.Diagnostics;
using Engine;
using Engine.Tests;
using Karvex.Battle;
using Karvex.Desktop.Window;
using Karvex.Global;
using Karvex.Tests.Play;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Bench;

/// <summary>Measures frame times and allocations between two rounds, in a fight, and in the lobby.</summary>
internal sealed class RealScenes : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        using var window = new BenchWindow(device => Play(device, report, isTrial));
        window.Run();
    }

    private static void Play(GraphicsDevice device, Action<string> report, bool isTrial)
    {
        var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
        using (var run = new ProgramRun(folder, step: 1 / 60f, seed: 1))
        {
            run.World.Service<Engine.Screen>().Resize(device.Viewport.Width, device.Viewport.Height);
            run.BeginAsGuest("Robin");
            run.EnterLobby();
            var player = new ScriptedPlayer(run.World);
            var scene = new MeasuredScene(run.World, device, report, isTrial);
            // From here on, the scripted play draws to the counter instead of the device. Measure
            // switches to the device only for its comparison and then back again.
            scene.Draw();
            var battle = PlayUntil(isTrial ? 1 : 15, run, player);
            player.ClearScreen();
            scene.Measure("board");

            while (!BattleMapManager.Instance.IsStartBattle()) player.PlayOn(battle);
            // The comparison in Measure already uses up part of the fight: 120 frames of
            // preparation and 5 turns of 30 frames are 270 steps of 1/60 s, or 4.5 s. The
            // condition tells CountFrames whether the fight is still going on after that.
            scene.Measure("fight", BattleMapManager.Instance.IsStartBattle);

            battle.SendCheat("ClearStage", []);
            player.PlayToEnd();
            player.ClearScreen();
            scene.Measure("lobby");
        }

        // The folder is deleted only after the using block has disposed of the run that keeps its
        // data there.
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Plays until this round can begin. If the run is lost earlier, starts a new one.</summary>
    private static BattleMain PlayUntil(int round, ProgramRun run, ScriptedPlayer player)
    {
        BattleMain? battle = null;
        // The second condition keeps playing while a fight is running, so that the method returns
        // between two fights, even if the round has already been reached.
        while (ScriptedPlayer.Round < round || BattleMapManager.Instance.IsStartBattle())
        {
            // Keeps the battle from the last pass if there still is one, and otherwise searches
            // for it. If none is found, the code below starts a new stage, and the next pass finds
            // its battle.
            battle = battle.OrNone() ?? run.Find<BattleMain>();
            if (battle != null)
            {
                player.PlayOn(battle);
                continue;
            }

            run.WaitForLobby();
            run.Find<CommonObject>()!.serverConnector.StartStageBattle(1, false, false);
            run.World.StepUntil(() => run.Find<BattleMain>() != null);
        }

        return battle!;
    }

    private sealed class MeasuredScene(World world, GraphicsDevice device, Action<string> report, bool isTrial)
    {
        private readonly Painter painter = new(new DeviceGraphics(device, world.Clock));
        private readonly Renderer renderer = world.Service<Renderer>();
        private readonly CountingGraphics counted = new();
        private readonly SideBySide pair = new(world, device);

        /// <param name="lasts">Frames are only counted while this returns true.</param>
        public void Measure(string what, Func<bool>? lasts = null)
        {
            // Compare presents its frames on the device and restores the painter that it finds, so
            // the real one must be set first.
            renderer.Painter = painter;
            pair.Compare(what, report, isTrial ? 1 : 5);
            Draw();
            CountFrames(what, isTrial ? 10 : 600, lasts ?? (static () => true));
        }

        /// <summary>
        /// Draws all later frames without a graphics device. Some frames must be drawn before each measurement, so that new glyphs have
        /// already been rasterised.
        /// </summary>
        public void Draw() => renderer.Painter = new(counted);

        private void CountFrames(string what, int most, Func<bool> lasts)
        {
            var (frames, quiet, bytes, watch) = (0, 0, 0L, Stopwatch.StartNew());
            for (; frames < most && lasts(); frames++)
            {
                // The count starts before Begin, so anything that Begin allocates is included.
                // Only allocations on this thread are counted.
                var before = GC.GetAllocatedBytesForCurrentThread();
                counted.Begin();
                // A step of 0 draws a frame without letting time pass, so the frames show nearly
                // the same moment of the scene.
                world.Step(0);
                var own = GC.GetAllocatedBytesForCurrentThread() - before;
                if (own == 0) quiet++;
                bytes += own;
            }

            // Without this check, the divisions by the number of frames below would fail with a
            // less helpful message.
            if (frames == 0) throw new InvalidOperationException($"The {what} was over before it could be measured.");
            // Both integer divisions round down. With 599 quiet frames of 600, the report says 99
            // %, so 100 % means that no frame allocated anything. An average of 0 bytes, however,
            // can hide a total of up to 599 bytes.
            report($"{what}: {watch.Elapsed.TotalMilliseconds / frames:0.000} ms a frame without a device ({frames} frames), "
                + $"{counted.Calls} draw calls, {counted.Quads} quads; "
                + $"{100 * quiet / frames} % of the frames allocate nothing, {bytes / frames} bytes on average");
        }
    }
}
