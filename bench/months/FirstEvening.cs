using System.Globalization;
using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>
/// Simulates the first evening of new players, who spend their gifts and play the first stages. docs/balance.md lists the expected results.
/// </summary>
internal sealed class FirstEvening : IBenchmark
{
    private const int Stages = 10;
    private const int Players = 8;

    /// <summary>The number of attempts at one stage after which the player stops for the evening.</summary>
    private const int MostTries = 4;

    public void Run(Action<string> report, bool isTrial)
    {
        // Set BENCH_SEED to simulate players who weren't used for tuning the tables.
        var first = int.Parse(Environment.GetEnvironmentVariable("BENCH_SEED") ?? "1", CultureInfo.InvariantCulture);
        if (!isTrial) Tell("careless", static (run, seed) => new CarelessPlayer(run, seed));
        Tell("sensible", static (run, seed) => new Beginner(run, seed));

        void Tell(string kind, Func<ProgramRun, int, Beginner> create)
        {
            var runs = Enumerable.Range(first, isTrial ? 1 : Players).SelectMany(seed => Play(create, seed, isTrial ? 1 : Stages)).ToList();
            foreach (var there in runs.GroupBy(static run => run.Stage))
                report($"{kind} players, stage {there.Key}: {there.Count(static run => run is { Try: 1, IsWon: true })} of {there.Count(static run => run.Try == 1)} "
                    + $"win at the first try, {there.Max(static run => run.Try)} tries at most; heroes of level {there.Average(static run => run.Level):0}; "
                    + $"first lost rounds {string.Join(" ", there.Where(static run => run.Try == 1).Select(static run => run.FirstLostRound))}");
        }
    }

    /// <param name="Level">The level of the weakest hero in the squad.</param>
    /// <param name="FirstLostRound">The first round in which the player has lost a life, or 0.</param>
    private readonly record struct StageTry(int Stage, int Try, bool IsWon, int Level, int FirstLostRound);

    private static List<StageTry> Play(Func<ProgramRun, int, Beginner> create, int seed, int stages)
    {
        var runs = new List<StageTry>();
        var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
        using (var run = new ProgramRun(folder, step: TwoMonths.Step, seed: seed))
        {
            run.BeginAsGuest("Robin");
            run.EnterLobby();
            var home = new Home(run);
            home.SkipTutorials();
            var (player, chores) = (create(run, seed), new Chores(home, new Market(home, isThrifty: false)));
            for (var (stage, tries) = (1, 1); stage <= stages && tries <= MostTries; tries++)
            {
                chores.Do(front: 1);
                home.Refresh();
                var level = home.Squad.Min(static hero => hero.level);
                var isWon = player.TryStage(stage);
                runs.Add(new(stage, tries, isWon, level, player.FirstLostRound));
                if (isWon) (stage, tries) = (stage + 1, 0);
            }
        }

        Directory.Delete(folder, recursive: true);
        return runs;
    }
}
