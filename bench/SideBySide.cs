using System.Diagnostics;
using Engine;
using Microsoft.Xna.Framework.Graphics;

namespace Karvex.Bench;

/// <summary>
/// Compares the engine with a bare sprite batch that draws the same quads. Both take turns, so that a busy machine slows them down equally.
/// </summary>
internal sealed class SideBySide(World world, GraphicsDevice device)
{
    private const int FramesPerTurn = 30;

    /// <summary>
    /// The number of frames to draw before the measurement. Enough to load all pictures of a fight, so that loading isn't measured.
    /// </summary>
    private const int FramesBefore = 120;

    private readonly BareBatch bare = new(device);

    public void Compare(string what, Action<string> report, int turns)
    {
        for (var i = 0; i < FramesBefore; i++) StepWorld();
        RecordQuads();
        for (var i = 0; i < 2 * FramesPerTurn; i++) DrawBare();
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
        report($"{what}, {bare.Count} quads: engine {frames / engineTime:0} frames/s, bare sprite batch {frames / bareTime:0} frames/s, "
            + $"ratio {bareTime / engineTime:0.00} (at least 0.80)");
        report($"{what}: {bytes / frames} bytes allocated per frame (0)");
    }

    private void RecordQuads()
    {
        var renderer = world.Service<Renderer>();
        var painter = renderer.Painter;
        renderer.Painter = new Painter(bare);
        world.Step(0);
        renderer.Painter = painter;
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
        device.Present();
    }

    private void DrawBare()
    {
        bare.Draw();
        device.Present();
    }
}
