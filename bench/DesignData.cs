/*
 * Times the client's data store and counts what building stats costs in memory. Run first loads
 * the tables, which the later parts depend on, then looks up one hero's id and builds that hero's
 * stats many times over. Time and Allocated run the work on the current thread and return totals,
 * which their callers divide.
 */
using System.Diagnostics;
using Engine;
using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Bench;

/// <summary>Measures loading all tables, looking up a row, and building the stats of a hero.</summary>
internal sealed class DesignData : IBenchmark
{
    private const int Lookups = 5_000_000, Heroes = 10_000;

    private readonly ContentSystem content = new(new World(), new ContentIndex(ContentFolders.Find()));

    /// <summary>
    /// Stat types 2 to 21, with the change types 1, 2 and 0 in turn.
    /// </summary>
    private readonly List<ChangeStatusInfo> modifiers = [.. Enumerable.Range(1, 20).Select(i => new ChangeStatusInfo
    {
        statType = (CharacterStatusType)(i + 1), statValue = 0.1f, changeStatusType = (ChangeStatusType)(i % 3),
    })];

    private static ClientDataStore Store => ClientDataStore.Instance;

    public void Run(Action<string> report, bool isTrial)
    {
        // The values in the string are computed from left to right, so the first Time sees the
        // first load.
        report($"all tables, first load: {Time(Load) * 1e3:0} ms (below 300); again: {Time(Load) * 1e3:0} ms");
        var hero = Store.GetCharacterDataAll()[0];
        LookUp(hero.Id);
        report($"a lookup by id: {Time(() => LookUp(hero.Id)) / Lookups * 1e9:0} ns (below 100)");
        report($"a hero's stats with 20 modifiers: {BytesPerHero(hero)} bytes more than the stats themselves (0)");
    }

    private void Load() => Store.Load(content.Load<TextAsset>);

    private static void LookUp(int id)
    {
        for (var i = 0; i < Lookups; i++) Store.GetCharacterData(id);
    }

    /// <summary>
    /// Builds the stats once beforehand to keep first-time allocations out, then subtracts the cost
    /// of the copies alone, so that merging and changing remain. The division drops the rest: an
    /// excess under 10,000 bytes in all gives 0.
    /// </summary>
    private long BytesPerHero(ClientCharacterData hero)
    {
        var row = Store.GetCharacterBaseStatus(CharacterGrowthTargetType.Ally, hero.ECharacterClassType)!;
        BuildStats(row, hero);
        var built = Allocated(() => BuildStats(row, hero));
        return (built - Allocated(() => row.Copy())) / Heroes;
    }

    private void BuildStats(ClientCharacterBaseStatus row, ClientCharacterData hero)
    {
        // Work on a copy, because the same row serves every repetition.
        var stats = row.Copy();
        stats.MergeStatus(hero);
        stats.ChangeStatus(modifiers);
    }

    private static long Allocated(Action work)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Heroes; i++) work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }
}
