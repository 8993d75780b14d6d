using System.Globalization;
using Engine;
using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Tests.Battle;
using MathNet.Numerics.Statistics;

namespace Karvex.Bench;

/// <summary>Measures how much each synergy tier helps a full board of random heroes against a wave of monsters.</summary>
internal sealed class WaveFights
{
    private const string Mark = "wave ";

    private const int Heroes = 8, Level = 30;

    /// <summary>
    /// The desired average lead of the heroes after a fight: the fraction of health that they have left, minus that of the monsters. In
    /// one-sided fights, a synergy tier would hardly make a difference.
    /// </summary>
    private const double Usual = 0.4;

    /// <summary>The minimum number of monsters in a wave. Smaller waves are defeated before the choice of heroes matters.</summary>
    private const int Crowd = 6;

    /// <summary>
    /// The level of the monsters. Adjusted after each pair of fights, so that the average lead stays close to <see cref="Usual"/>.
    /// </summary>
    private double foeLevel = 50;

    /// <summary>Whether a reported line describes a pair of fights.</summary>
    public static bool IsPair(string line) => line.Contains(Mark);

    /// <summary>Returns the average effect of each synergy tier, in percentage points of remaining health, with the standard error.</summary>
    public static IEnumerable<string> Worths(List<string> pairs) =>
        from pair in pairs
        let words = pair.Split(Mark)[1].Split(';')
        group 100 * double.Parse(words[1], CultureInfo.InvariantCulture) by words[0] into step
        let points = step.Mean()
        orderby points descending
        select $"{step.Key} {points:+0;-0;0}±{step.StandardDeviation() / Math.Sqrt(step.Count()):0}";

    /// <summary>Runs the same fight with and without a synergy tier.</summary>
    /// <returns>The tier, and how much it increases the heroes' lead over the monsters in remaining health.</returns>
    public string RunPair(int seed)
    {
        var steps = ClientDataStore.Instance.GetBattleSynergyAll();
        var step = steps[seed % steps.Count];
        // Both fights use the same random numbers and differ only in the synergy of one hero, so a few pairs are enough.
        var (with, without) = (Run(seed, step, step.NeedCount), Run(seed, step, step.NeedCount - 1));
        foeLevel = Math.Max(1, foeLevel + with + without - 2 * Usual);
        return $"{Mark}{step.Type} {step.NeedCount};{with - without}";
    }

    private float Run(int seed, ClientBattleSynergy step, int count)
    {
        var skirmish = new Skirmish(seed, ChoiceWorths.UsualStep);
        var board = new DrawnBoard(skirmish, seed);
        var heroes = board.Draw(step, Heroes).ConvertAll(hero => board.Place(hero, TeamType.Blue, Level));
        foreach (var other in heroes.Skip(count)) other.SetSynergy([.. other.GetSynergies().Where(type => type != step.GetSynergyType())]);
        var monsters = DrawWave(board.Chance).ConvertAll(mark =>
        {
            var cell = BattleMapManager.Instance.GetClosestNode(mark.Object.Position)!;
            return skirmish.Add(mark.characterId, TeamType.Red, cell.X, cell.Z, (int)foeLevel);
        });
        board.Fight();
        var left = heroes.Average(static unit => unit.GetHpRate()) - monsters.Average(static unit => unit.GetHpRate());
        skirmish.Clear();
        return left;
    }

    private static List<BattleSpawnPlayer> DrawWave(Random chance)
    {
        var stages = ClientDataStore.Instance.GetBattleScene().FindAll(static scene => scene.ESceneType == SceneType.Stage && !scene.IsTutorialScene());
        var layout = BattleSpawn.CreateLayout(stages[chance.Next(stages.Count)], new SceneObject("waves"))!;
        var crowds = layout.GetComponentsInChildren<BattleSpawn>(includeHidden: true)
            .ConvertAll(static wave => wave.Object.GetComponentsInChildren<BattleSpawnPlayer>(includeHidden: true))
            .FindAll(static marks => marks.Count >= Crowd);
        return crowds[chance.Next(crowds.Count)];
    }
}
