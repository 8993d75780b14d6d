using System.Diagnostics;

namespace Karvex.Desktop.Window;

/// <summary>Done while a frame waits for its time. Left to itself it falls on the frames that make most garbage, such as those that open a window.</summary>
internal sealed class GarbageCollection
{
    /// <summary>Milliseconds that a frame must have left.</summary>
    private const double LeastSpare = 8;

    /// <summary>Bytes that this thread has taken since the last collection. The next would come by itself after 6 MB of all threads.</summary>
    private const long Much = 1024 * 1024;

    /// <summary>Seconds. After 20 the runtime ends the thread that looks through everything in the background, and the collection that has to
    /// start it again may stop the game for 50 ms.</summary>
    private const double LongestRest = 15;

    private int collections, fullCollections;
    private long takenBefore, lastFull = Stopwatch.GetTimestamp();

    public void Run(double spareMilliseconds)
    {
        var taken = GC.GetAllocatedBytesForCurrentThread();
        if (Follow(ref collections, generation: 0)) takenBefore = taken;
        if (Follow(ref fullCollections, generation: 2)) lastFull = Stopwatch.GetTimestamp();
        if (spareMilliseconds < LeastSpare) return;
        if (Stopwatch.GetElapsedTime(lastFull).TotalSeconds > LongestRest) Collect(2);
        else if (taken - takenBefore > Much) Collect(0);
    }

    private static bool Follow(ref int known, int generation)
    {
        var before = known;
        known = GC.CollectionCount(generation);
        return known != before;
    }

    private static void Collect(int generation) => GC.Collect(generation, GCCollectionMode.Forced, blocking: false);
}
