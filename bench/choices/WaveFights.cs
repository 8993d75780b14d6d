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

/// <summary>
/// Full boards of heroes drawn by lot fight waves of monsters in pairs, with the same chance: once with a step of a synergy, once with the
/// hero who makes it not counting. That shows with few fights what the step is worth.
/// </summary>
internal sealed class WaveFights
{
    private const string Mark = "wave ";

    private const int Heroes = 8, Level = 30;

    /// <summary>The share of health with which a round is won. Who is about to lose gains even by a step that costs health.</summary>
    private const double Usual = 0.4;

    /// <summary>Fewer monsters are gone before it matters who beats them.</summary>
    private const int Crowd = 6;

    /// <summary>Monsters are made to be beaten. It follows the results until they are what is usual.</summary>
    private double foeLevel = 50;

    /// <summary>Of all lines that tell of fights.</summary>
    public static bool IsPair(string line) => line.Contains(Mark);

    /// <summary>What each step adds in points of health, with its error.</summary>
    public static IEnumerable<string> Worths(List<string> pairs) =>
        from pair in pairs
        let words = pair.Split(Mark)[1].Split(';')
        group 100 * double.Parse(words[1], CultureInfo.InvariantCulture) by words[0] into step
        let points = step.Mean()
        orderby points descending
        select $"{step.Key} {points:+0;-0;0}±{step.StandardDeviation() / Math.Sqrt(step.Count()):0}";

    /// <returns>The step, and what it has changed in the share of health that is left to heroes against that of monsters.</returns>
    public string RunPair(int seed)
    {
        var steps = ClientDataStore.Instance.GetBattleSynergyAll();
        var step = steps[seed % steps.Count];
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
