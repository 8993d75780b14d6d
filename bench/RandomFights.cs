/*
 * Run plays four groups of fights in turn, and the local function Fight adds the faults of each
 * group to one shared list. The seeds count up from 0 in every group, so title and seed together
 * identify the fight behind a fault. Each group reports its durations when it is done, and the
 * faults follow at the end. The numbers in brackets are only printed for comparison.
 */
using System.Diagnostics;
using Karvex.Tests.Battle;

namespace Karvex.Bench;

/// <summary>
/// Runs 1,000 fights of eight units against eight, with a pet on each side. Reports all errors and the length of the fights.
/// </summary>
internal sealed class RandomFights : IBenchmark
{
    public void Run(Action<string> report, bool isTrial)
    {
        var fights = isTrial ? 1 : 250;
        var start = Stopwatch.GetTimestamp();
        var faults = new List<string>();
        Fight("heroes against heroes, grade 1", hasMonsters: false, battleGrade: 1);
        Fight("heroes against heroes, grade 5", hasMonsters: false, battleGrade: 5);
        Fight("heroes against heroes, mixed grades", hasMonsters: false, battleGrade: 0);
        Fight("heroes against monsters, mixed grades", hasMonsters: true, battleGrade: 0);
        // The factor 4 is the number of calls to Fight above and must change with them.
        report($"{faults.Count} faults (0) in {4 * fights} fights, {Stopwatch.GetElapsedTime(start).TotalSeconds:0} s");
        faults.ForEach(report);

        void Fight(string title, bool hasMonsters, int battleGrade)
        {
            var seconds = new List<double>();
            for (var seed = 0; seed < fights; seed++)
            {
                var fight = new RandomFight(new Skirmish(seed, step: 0.05f), seed, hasMonsters, battleGrade);
                fight.Run();
                seconds.Add(fight.Seconds);
                faults.AddRange(fight.Faults.Select(fault => $"{title}, seed {seed}: {fault}"));
            }

            // The report reads the sorted list by index: of 250 durations, the middle one is at
            // 125. In a trial, the index is 0 for all three values.
            seconds.Sort();
            report($"{title}: {seconds[fights / 2]:0} s of game time (15 to 30) in the middle, from {seconds[0]:0} to {seconds[^1]:0} s, "
                + $"{100f * seconds.Count(static one => one > 40) / fights:0.0} % over 40 s (5)");
        }
    }
}
