using System.Diagnostics;

namespace Karvex.Desktop.Window;

/// <summary>Waits until the next frame is due, to keep the target frame rate.</summary>
internal sealed class Pacer
{
    private static readonly long Millisecond = Stopwatch.Frequency / 1000;
    private readonly GarbageCollection garbage = new();
    private long due;

    public void Wait(int framesPerSecond)
    {
        var length = Stopwatch.Frequency / framesPerSecond;
        var now = Stopwatch.GetTimestamp();
        due = Math.Max(due + length, now - length); // After a delay, catch up by at most one frame.
        garbage.Run((double)(due - now) / Millisecond);
        for (now = Stopwatch.GetTimestamp(); now < due; now = Stopwatch.GetTimestamp())
        {
            // Sleep a millisecond less than necessary, because the system may wake this thread up to a millisecond late.
            if (due - now > 2 * Millisecond) Thread.Sleep((int)((due - now) / Millisecond) - 1);
            else Thread.Yield();
        }
    }
}
