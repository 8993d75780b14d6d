using System.Diagnostics;
using Engine;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Tests.Battle;

namespace Karvex.Bench;

/// <summary>
/// Measures frame times and allocations in a fight between 24 heroes, without a window. Only skills, status effects and deaths may allocate
/// memory.
/// </summary>
internal sealed class BattleFrames : IBenchmark
{
    private const int Seconds = 20;

    public void Run(Action<string> report, bool isTrial)
    {
        var skirmish = new Skirmish();
        // Run some fights first, to fill the object pools and let the JIT compiler finish.
        for (var i = 0; i < (isTrial ? 0 : 20); i++) Fight(skirmish, []);
        var frames = new List<(double Time, long Bytes)>(Seconds * 60);
        Fight(skirmish, frames);
        frames.Sort(static (a, b) => a.Bytes.CompareTo(b.Bytes));
        var quiet = frames.Count(static frame => frame.Bytes == 0);
        report($"{frames.Count} frames: {frames.Average(static frame => frame.Time):0.000} ms each, the longest " +
            $"{frames.Max(static frame => frame.Time):0.0} ms");
        report($"{100 * quiet / frames.Count} % of the frames allocate nothing; {frames.Average(static frame => frame.Bytes):0} bytes on average");
    }

    private static void Fight(Skirmish skirmish, List<(double, long)> frames)
    {
        for (var i = 0; i < 24; i++)
            skirmish.Add(i + 1, i % 2 == 0 ? TeamType.Blue : TeamType.Red, i % 2 == 0 ? i / 12 * 2 : 13 - i / 12 * 2, i / 2 % 6, level: 100);
        // Rescan the grid, as the game does before every round, because the last fight has left unwalkable cells.
        skirmish.World.Scenes.FindComponent<PathGrid>()!.Scan();
        BattleMapManager.Instance.StartBattle();
        for (var end = skirmish.World.Clock.Time + Seconds; BattleMapManager.Instance.IsStartBattle() && skirmish.World.Clock.Time < end;)
        {
            var (start, before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            skirmish.Step();
            frames.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - before));
        }

        BattleMapManager.Instance.ReadyToBattle();
        BattleMapManager.Instance.RemoveAllBattlePlayers();
        BattleObjectPool.Instance.ReturnAllObject();
    }
}
