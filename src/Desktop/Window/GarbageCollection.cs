using System.Diagnostics;

namespace Karvex.Desktop.Window;

/// <summary>
/// Collects garbage while the game waits for the next frame. Otherwise, the runtime would collect garbage during busy frames.
/// </summary>
internal sealed class GarbageCollection
{
    /// <summary>The minimum time that must be left until the next frame to start a garbage collection, in milliseconds.</summary>
    private const double LeastSpare = 8;

    /// <summary>
    /// The number of bytes that this thread allocates before garbage is collected. By default, the runtime only collects after all threads
    /// together have allocated several times as much, depending on the processor's cache.
    /// </summary>
    private const long Much = 1024 * 1024;

    /// <summary>
    /// The maximum time between two full collections, in seconds. Must stay below 20, because the runtime ends its collector thread after
    /// 20 idle seconds, and starting it again can take 50 ms.
    /// </summary>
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
