using Karvex.Tests.Play;

namespace Karvex.Bench;

/// <summary>New players take the first stages one after the other: how many tries each needs. What it should be stands in docs/content.md.</summary>
internal sealed class FirstStages : IBenchmark
{
    private const int Stages = 7;
    private const int Players = 8;

    /// <summary>A player who has not won after so many tries gives up the game.</summary>
    private const int MostTries = 10;

    public void Run(Action<string> report, bool isTrial)
    {
        var players = Enumerable.Range(1, isTrial ? 1 : Players).Select(seed => Play(seed, isTrial ? 1 : Stages)).ToList();
        for (var stage = 0; players.Exists(player => player.Count > stage); stage++)
        {
            var there = players.FindAll(player => player.Count > stage).ConvertAll(player => player[stage]);
            report($"stage {stage + 1}: {there.Count(static one => one.Tries == 1)} of {there.Count} win at the first try, "
                + $"{there.Average(static one => one.Tries):0.0} tries on average, {there.Max(static one => one.Tries)} at most; "
                + $"heroes of level {there.Average(static one => one.Level):0}");
        }
    }

    /// <returns>For each stage the tries that it took, and the lowest level of a hero in the last one.</returns>
    private static List<(int Tries, int Level)> Play(int seed, int stages)
    {
        var results = new List<(int, int)>();
        var folder = Directory.CreateTempSubdirectory("karvex-bench").FullName;
        using (var run = new ProgramRun(folder, seed: seed))
        {
            run.BeginAsGuest("Robin");
            run.EnterLobby();
            var player = new Beginner(run, seed);
            for (var (stage, tries) = (1, 1); stage <= stages && tries <= MostTries; tries++)
            {
                var level = ProgramRun.Store.characters.Min(static hero => hero.level);
                if (player.TryStage(stage))
                {
                    results.Add((tries, level));
                    (stage, tries) = (stage + 1, 0);
                }

                player.RaiseHeroes();
            }
        }

        Directory.Delete(folder, recursive: true);
        return results;
    }
}
