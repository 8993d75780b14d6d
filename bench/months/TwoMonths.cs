using System.Globalization;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>Simulates a player who plays for a quarter of an hour each evening.</summary>
internal sealed class TwoMonthsQuarterHour : IBenchmark
{
    public void Run(Action<string> report, bool isTrial) => TwoMonths.Play(new Habit([(20, 13)]), report, isTrial);
}

/// <summary>Simulates a player who plays for a quarter of an hour each evening, but spends gems well to make up for it.</summary>
internal sealed class TwoMonthsThrift : IBenchmark
{
    public void Run(Action<string> report, bool isTrial) => TwoMonths.Play(new Habit([(20, 13)]) { IsThrifty = true }, report, isTrial);
}

/// <summary>Simulates a player who plays for an hour a day, most of it in the evening.</summary>
internal sealed class TwoMonthsHour : IBenchmark
{
    public void Run(Action<string> report, bool isTrial) =>
        TwoMonths.Play(new Habit([(8, 12), (20, 40)]) { VisitsDungeons = true }, report, isTrial);
}

/// <summary>Simulates a player who plays nearly all modes, three times a day.</summary>
internal sealed class TwoMonthsAllDay : IBenchmark
{
    public void Run(Action<string> report, bool isTrial) =>
        TwoMonths.Play(new Habit([(8, 60), (14, 60), (21, 80)]) { VisitsDungeons = true }, report, isTrial);
}

/// <summary>
/// Simulates new players for 60 days, with real battles and sensible spending. docs/balance.md lists the expected results.
/// </summary>
internal static class TwoMonths
{
    private const int Days = 60;

    /// <summary>The duration of a frame in seconds. Long frames save time, because there are thousands of fights.</summary>
    public const float Step = 0.1f;

    public static void Play(Habit habit, Action<string> report, bool isTrial)
    {
        // BENCH_SEED selects a single seed, so that several seeds can run in parallel processes.
        int[] seeds = Environment.GetEnvironmentVariable("BENCH_SEED") is { } one ? [int.Parse(one, CultureInfo.InvariantCulture)] : [1, 2, 3];
        foreach (var seed in isTrial ? seeds[..1] : seeds)
        {
            var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
            using (var run = new ProgramRun(folder, step: Step, seed: seed, sharesTime: true))
            {
                report($"seed {seed}");
                // One stage is enough to check that the benchmark works.
                new Life(run, isTrial ? habit with { Sessions = [(20, 1)] } : habit, seed, report).Play(isTrial ? 1 : Days);
            }

            Directory.Delete(folder, recursive: true);
        }
    }
}
