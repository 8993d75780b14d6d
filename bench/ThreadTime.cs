using System.Runtime.InteropServices;

namespace Karvex.Bench;

/// <summary>The CPU time of the current thread. On a busy machine, CPU time is more reliable than real time.</summary>
internal static partial class ThreadTime
{
    private const int OfThisThread = 3; // The value of CLOCK_THREAD_CPUTIME_ID.

    public static double Milliseconds => GetTime(OfThisThread, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : throw new PlatformNotSupportedException("This system does not count the time of a thread.");

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Moment time);

    private struct Moment
    {
        public nint Seconds, Nanoseconds;
    }
}
