using System.Diagnostics;
using System.Globalization;
using Karvex.Tests.Battle;

namespace Karvex.Bench;

/// <summary>
/// What each choice in battle is worth: teams drawn by lot fight each other, and a regression tells how many points of win rate every
/// hero, synergy step and piece of equipment adds to an even fight. What it should be stands in docs/content.md. Takes minutes.
/// </summary>
internal sealed class ChoiceWorths : IBenchmark
{
    private const int Programs = 4;

    /// <summary>Seconds of a frame at the usual rate and speed.</summary>
    private const float UsualStep = 1 / 48f;

    /// <summary>With so many the points of a hero are right to about one.</summary>
    private const int FightsEach = 2300;

    /// <summary>The variable of a program that only fights its part, and tells of every fight.</summary>
    private const string Part = "BENCH_PART";

    public void Run(Action<string> report, bool isTrial)
    {
        if (Environment.GetEnvironmentVariable(Part) is { } part) Fight(int.Parse(part, CultureInfo.InvariantCulture), FightsEach, report);
        else Tell(isTrial ? FightHere() : FightElsewhere(), report);
    }

    private static void Tell(List<string> fights, Action<string> report)
    {
        var worths = Regression.Worths(fights);
        report($"{fights.Count} fights");
        var heroes = Rank("hero ");
        report($"heroes, {heroes[0].Points - heroes[^1].Points:0} points apart (12): {Words(heroes)}");
        report($"synergies (steps of six: 30): {Words(Rank("step "))}");
        report($"equipment: {Words(Rank("item "))}");

        List<Regression.Worth> Rank(string kind) => [.. worths.Where(one => one.Name.StartsWith(kind)).OrderByDescending(static one => one.Points)];
        static string Words(List<Regression.Worth> ranked) => string.Join(", ", ranked.Select(static one => $"{one.Name[5..]} {one.Points:+0;-0;0}"));
    }

    private static void Fight(int part, int count, Action<string> tell)
    {
        var skirmish = new Skirmish(part, step: UsualStep);
        for (var seed = part * count; seed < (part + 1) * count; seed++) tell(new DrawnFight(skirmish, seed).Run());
    }

    private static List<string> FightHere()
    {
        var fights = new List<string>();
        Fight(0, 4, fights.Add);
        return fights;
    }

    /// <summary>The board of a battle is one for each program.</summary>
    private static List<string> FightElsewhere()
    {
        var programs = Enumerable.Range(0, Programs).Select(static part => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [nameof(ChoiceWorths)])
        {
            RedirectStandardOutput = true, Environment = { [Part] = $"{part}" },
        })!).ToList();
        // After the line that names the benchmark.
        return [.. programs.AsParallel().WithDegreeOfParallelism(Programs).SelectMany(static one => one.StandardOutput.ReadToEnd().Trim().Split('\n').Skip(1))];
    }
}
