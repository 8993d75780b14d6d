using System.Diagnostics;
using System.Globalization;
using Karvex.Tests.Battle;

namespace Karvex.Bench;

/// <summary>
/// Measures by how many percentage points each hero, synergy tier and piece of equipment raises the win rate. A run takes several minutes.
/// </summary>
/// <remarks>docs/balance.md lists the expected results.</remarks>
internal sealed class ChoiceWorths : IBenchmark
{
    /// <summary>The game time of a frame in seconds, at the usual frame rate and game speed.</summary>
    public const float UsualStep = 1 / 48f;

    private const int Programs = 4;

    /// <summary>
    /// The number of fights that each process runs. Enough to measure a hero's effect on the win rate to about one percentage point.
    /// </summary>
    private const int FightsEach = 2300;

    /// <summary>
    /// The number of fights that each process runs both with and without a synergy tier. Together, the processes test each tier about 160
    /// times, enough to measure its effect on the remaining health to about one percentage point.
    /// </summary>
    private const int PairsEach = 1000;

    /// <summary>The environment variable that makes a process run only its part of the fights and report each of them.</summary>
    private const string Part = "BENCH_PART";

    public void Run(Action<string> report, bool isTrial)
    {
        if (Environment.GetEnvironmentVariable(Part) is { } part) Fight(int.Parse(part, CultureInfo.InvariantCulture), FightsEach, PairsEach, report);
        else Tell(isTrial ? FightHere() : FightElsewhere(), report);
    }

    private static void Tell(List<string> lines, Action<string> report)
    {
        var pairs = lines.FindAll(WaveFights.IsPair);
        var fights = lines.FindAll(static line => !WaveFights.IsPair(line));
        var worths = Regression.Worths(fights);
        report($"{fights.Count} fights");
        var heroes = Rank("hero ");
        report($"heroes, {heroes[0].Points - heroes[^1].Points:0} points apart (12): {Words(heroes)}");
        report($"synergies (steps of six: 30): {Words(Rank("step "))}");
        report($"equipment: {Words(Rank("item "))}");
        report($"synergy steps against monsters (none below 0): {string.Join(", ", WaveFights.Worths(pairs))}");

        List<Regression.Worth> Rank(string kind) => [.. worths.Where(one => one.Name.StartsWith(kind)).OrderByDescending(static one => one.Points)];
        static string Words(List<Regression.Worth> ranked) => string.Join(", ", ranked.Select(static one => $"{one.Name[5..]} {one.Points:+0;-0;0}"));
    }

    private static void Fight(int part, int count, int pairs, Action<string> tell)
    {
        var skirmish = new Skirmish(part, step: UsualStep);
        for (var seed = part * count; seed < (part + 1) * count; seed++) tell(new DrawnFight(skirmish, seed).Run());
        // Also test the synergy tiers against monsters, because a tier that helps against heroes may not help against monsters.
        var waves = new WaveFights();
        for (var seed = part * pairs; seed < (part + 1) * pairs; seed++) tell(waves.RunPair(seed));
    }

    private static List<string> FightHere()
    {
        var fights = new List<string>();
        Fight(0, 4, 2, fights.Add);
        return fights;
    }

    /// <summary>Divides the fights between several processes, because a process can only have one battle board.</summary>
    private static List<string> FightElsewhere()
    {
        var programs = Enumerable.Range(0, Programs).Select(static part => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(ChoiceWorths)])
        {
            RedirectStandardOutput = true, Environment = { [Part] = $"{part}" },
        })!).ToList();
        // Skip the first line of each output, which is the name of the benchmark.
        return [.. programs.AsParallel().WithDegreeOfParallelism(Programs).SelectMany(static one => one.StandardOutput.ReadToEnd().Trim().Split('\n').Skip(1))];
    }
}
