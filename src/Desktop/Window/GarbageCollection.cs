using System.Diagnostics;

namespace Karvex.Desktop.Window;

/// <summary>
/// Collects garbage while the game waits for the next frame. Otherwise, the runtime collects it in frames that create much garbage, such as when
/// a window opens.
/// </summary>
internal sealed class GarbageCollection
{
    /// <summary>Milliseconds that a frame must have left.</summary>
    private const double LeastSpare = 8;

    /// <summary>Bytes that this thread must have allocated since the last collection. The runtime collects after 6 MB from all threads.</summary>
    private const long Much = 1024 * 1024;

    /// <summary>
    /// Seconds between two full collections. After 20 seconds, the runtime ends the thread for background collections, and the next collection can
    /// stop the game for 50 ms to start it again.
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
