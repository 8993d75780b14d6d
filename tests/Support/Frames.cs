using System.Diagnostics;

namespace Engine.Tests;

public static class Frames
{
    /// <summary>The number of frames that run at full speed. Later frames pause in between, because events from outside the game need real
    /// time.</summary>
    private const int FramesWithoutPause = 200;

    /// <summary>Runs frames until the condition holds. Throws only after a minute, so that no test fails because the machine is busy.</summary>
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
