using System.Diagnostics;

namespace Engine.Tests;

public static class Frames
{
    /// <summary>So many follow each other at once: their answers are waited for within them. What comes by itself needs time.</summary>
    private const int FramesWithoutPause = 200;

    /// <summary>Runs frames until something from outside has happened; gives up after a minute, so that a busy machine fails no test.</summary>
    public static void StepUntil(this World world, Func<bool> happened)
    {
        var watch = Stopwatch.StartNew();
        for (var frame = 0; !happened(); frame++)
        {
            if (watch.Elapsed > TimeSpan.FromMinutes(1)) throw new TimeoutException("What was waited for has not happened.");
            if (frame >= FramesWithoutPause) Thread.Sleep(5);
            world.Step(0.005);
        }
    }
}
