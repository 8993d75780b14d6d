using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>New players take the first stages one after the other: how many tries each needs. What it should be stands in docs/content.md.</summary>
internal sealed class FirstStages : IBenchmark
{
    private const int Stages = 10;
    private const int CarelessStages = 6;
    private const int Players = 8;

    /// <summary>A player who has not won after so many tries gives up the game.</summary>
    private const int MostTries = 10;

    public void Run(Action<string> report, bool isTrial)
    {
        if (!isTrial) Tell("careless", static (run, seed) => new CarelessPlayer(run, seed), CarelessStages);
        Tell("sensible", static (run, seed) => new Beginner(run, seed), isTrial ? 1 : Stages);

        void Tell(string kind, Func<ProgramRun, int, Beginner> create, int stages)
        {
            var players = Enumerable.Range(1, isTrial ? 1 : Players).Select(seed => Play(create, seed, stages)).ToList();
            for (var stage = 0; stage < stages; stage++)
                if (players.FindAll(player => player.Count > stage).ConvertAll(player => player[stage]) is { Count: > 0 } there)
                    report($"{kind} players, stage {stage + 1}: {there.Count(static one => one.Tries == 1)} of {there.Count} win at the first try, "
                        + $"{there.Average(static one => one.Tries):0.0} tries on average, {there.Max(static one => one.Tries)} at most; "
                        + $"heroes of level {there.Average(static one => one.Level):0}; "
                        + $"first lost rounds {string.Join(" ", there.Select(static one => one.FirstLostRound))}");
        }
    }

    private readonly record struct Result(int Tries, int Level, int FirstLostRound);

    /// <returns>For each stage the tries that it took, the lowest level of a hero in the last one, and where the first one cost a life.</returns>
    private static List<Result> Play(Func<ProgramRun, int, Beginner> create, int seed, int stages)
    {
        var results = new List<Result>();
        var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
        using (var run = new ProgramRun(folder, seed: seed))
        {
            run.BeginAsGuest("Robin");
            run.EnterLobby();
            var player = create(run, seed);
            var lostRound = 0;
            for (var (stage, tries) = (1, 1); stage <= stages && tries <= MostTries; tries++)
            {
                var level = ProgramRun.Store.characters.Min(static hero => hero.level);
                var isWon = player.TryStage(stage);
                if (tries == 1) lostRound = player.FirstLostRound;
                if (isWon)
                {
                    results.Add(new(tries, level, lostRound));
                    (stage, tries) = (stage + 1, 0);
                }

                player.RaiseHeroes();
            }
        }

        Directory.Delete(folder, recursive: true);
        return results;
    }
}
