using System.Diagnostics;
using Engine;
using Karvex.Desktop.Window;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Bench;

/// <summary>How near the engine comes to a bare sprite batch that draws the same picture, and what a frame allocates.</summary>
internal sealed class Drawing : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        using var game = new Comparison(report, isTrial ? 1 : 10);
        game.Run();
    }

    /// <summary>Takes turns, so that a busy machine slows both alike.</summary>
    private sealed class Comparison : Game
    {
        private const int FramesPerTurn = 30;

        private readonly Action<string> report;
        private readonly int turns;
        private readonly World world = new(new WorldOptions { Seed = 1 });
        private BareBatch bare = null!;

        public Comparison(Action<string> report, int turns)
        {
            (this.report, this.turns) = (report, turns);
            _ = new GraphicsDeviceManager(this)
            {
                PreferredBackBufferWidth = 1280, PreferredBackBufferHeight = 720,
                SynchronizeWithVerticalRetrace = false, GraphicsProfile = GraphicsProfile.HiDef,
            };
            IsFixedTimeStep = false;
        }

        protected override void Draw(GameTime gameTime)
        {
            world.Service<Engine.Screen>().Resize(GraphicsDevice.Viewport.Width, GraphicsDevice.Viewport.Height);
            BusyScene.Build(world);
            var renderer = world.Service<Renderer>();
            var painter = renderer.Painter = new Painter(new DeviceGraphics(GraphicsDevice));
            for (var i = 0; i < 2 * FramesPerTurn; i++) StepWorld();

            bare = new BareBatch(GraphicsDevice);
            renderer.Painter = new Painter(bare);
            world.Step(0);
            renderer.Painter = painter;
            for (var i = 0; i < 2 * FramesPerTurn; i++) DrawBare();

            Compare();
            Exit();
        }

        private void Compare()
        {
            var (engineTime, bareTime, bytes) = (0.0, 0.0, 0L);
            Action engineFrame = StepWorld, bareFrame = DrawBare;
            for (var turn = 0; turn < turns; turn++)
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                engineTime += Time(engineFrame);
                bytes += GC.GetAllocatedBytesForCurrentThread() - before;
                bareTime += Time(bareFrame);
            }

            var frames = turns * FramesPerTurn;
            report($"{bare.Count} quads: engine {frames / engineTime:0} frames/s, bare sprite batch {frames / bareTime:0} frames/s, " +
                $"ratio {bareTime / engineTime:0.00} (at least 0.80)");
            report($"{bytes / frames} bytes allocated per frame (0)");
        }

        private static double Time(Action frame)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < FramesPerTurn; i++) frame();
            return Stopwatch.GetElapsedTime(start).TotalSeconds;
        }

        private void StepWorld()
        {
            world.Step(1 / 60.0);
            GraphicsDevice.Present();
        }

        private void DrawBare()
        {
            bare.Draw();
            GraphicsDevice.Present();
        }
    }
}
