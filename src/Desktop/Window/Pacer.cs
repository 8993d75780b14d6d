using System.Diagnostics;

namespace Karvex.Desktop.Window;

/// <summary>Delays a frame until its time has come.</summary>
internal sealed class Pacer
{
    private static readonly long Millisecond = Stopwatch.Frequency / 1000;
    private readonly GarbageCollection garbage = new();
    private long due;

    public void Wait(int framesPerSecond)
    {
        var length = Stopwatch.Frequency / framesPerSecond;
        var now = Stopwatch.GetTimestamp();
        due = Math.Max(due + length, now - length); // only the next frame makes up for a late one
        garbage.Run((double)(due - now) / Millisecond);
        for (now = Stopwatch.GetTimestamp(); now < due; now = Stopwatch.GetTimestamp())
        {
            // Sleep a millisecond less than needed, because the system may wake this thread up to a millisecond late.
            if (due - now > 2 * Millisecond) Thread.Sleep((int)((due - now) / Millisecond) - 1);
            else Thread.Yield();
        }
    }
}
