using System.Globalization;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>Plays a quarter of an hour each evening: one stage, and a look at what has come in.</summary>
internal sealed class TwoMonthsQuarterHour : IBenchmark
{
    public void Run(Action<string> report, bool isTrial) => TwoMonths.Play(new Habit([(20, 13)]), report, isTrial);
}

/// <summary>Has as little time, and lets gems do the rest.</summary>
internal sealed class TwoMonthsThrift : IBenchmark
{
    public void Run(Action<string> report, bool isTrial) => TwoMonths.Play(new Habit([(20, 13)]) { IsThrifty = true }, report, isTrial);
}

/// <summary>Plays an hour a day, most of it in the evening.</summary>
internal sealed class TwoMonthsHour : IBenchmark
{
    public void Run(Action<string> report, bool isTrial) =>
        TwoMonths.Play(new Habit([(8, 12), (20, 40)]) { VisitsDungeons = true }, report, isTrial);
}

/// <summary>Plays whatever there is, three times a day.</summary>
internal sealed class TwoMonthsAllDay : IBenchmark
{
    public void Run(Action<string> report, bool isTrial) =>
        TwoMonths.Play(new Habit([(8, 60), (14, 60), (21, 80)]) { VisitsDungeons = true }, report, isTrial);
}

/// <summary>
/// New players live with the game for 60 days: their battles are really fought, and what they win is spent with sense. What should come
/// out stands in docs/content.md. The variable BENCH_SEED chooses one course in place of three, so that several can run side by side.
/// </summary>
internal static class TwoMonths
{
    private const int Days = 60;

    /// <summary>Longer than elsewhere: thousands of fights are fought here.</summary>
    public const float Step = 0.1f;

    public static void Play(Habit habit, Action<string> report, bool isTrial)
    {
        int[] seeds = Environment.GetEnvironmentVariable("BENCH_SEED") is { } one ? [int.Parse(one, CultureInfo.InvariantCulture)] : [1, 2, 3];
        foreach (var seed in isTrial ? seeds[..1] : seeds)
        {
            var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
            using (var run = new ProgramRun(folder, step: Step, seed: seed, sharesTime: true))
            {
                report($"seed {seed}");
                // One stage is enough to see that it works.
                new Life(run, isTrial ? habit with { Sessions = [(20, 1)] } : habit, seed, report).Play(isTrial ? 1 : Days);
            }

            Directory.Delete(folder, recursive: true);
        }
    }
}
