using Karvex.Misc;
using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>Who waits for the player in which round of which scene. Levels are those before the world difficulty: the
/// battle itself takes some away in the first one, and adds what harder ones and later stages bring.</summary>
internal static class BattleWaves
{
    private const int ShortRun = 10;
    private const int LastStep = 20;
    private const int CaptainsInStage = 3;
    private const int LastCaptain = 15;

    /// <summary>From here on the first two stages are harder, so that the boss is not the first to take lives.</summary>
    private const int Lesson = 10;

    /// <summary>The path and text of every layout.</summary>
    public static IEnumerable<(string Path, string Text)> Texts() => All().Select(layout => (SpawnFile.PathOf(layout.Name), layout.Text));

    private static IEnumerable<(string Name, string Text)> All()
    {
        for (var stage = 1; stage <= 10; stage++)
            yield return Make($"BattleStage_{stage:00}_Spawn", Stage(stage), Terrain.Write(stage));
        yield return Make("BattleStage_Tutorial_Spawn", Tutorial());
        foreach (var name in new[] { "BattleDailyGold_Spawn", "BattleDailyCharacterDice_Spawn", "BattleDailyExclusiveWeapon_Spawn" })
            yield return Make(name, DailyDungeon(Horde.Of(name)));
        yield return Make("BattleInfiniteTower_Spawn", Tower());
        yield return Make("BattleGround_Spawn", BattleGround());
        foreach (var name in new[] { "BattleEventBoss_Spawn", "BattleEventHero_Spawn", "BattleEventScarecrow_Spawn" })
            yield return Make(name, Event(Horde.Of(name)));
        foreach (var name in new[] { "BattleGuildRaid_1_Spawn", "BattleGuildRaid_2_Spawn" })
            yield return Make(name, [new([("round", 1)], Horde.Of(name).BossAlone(level: 10))]);
        yield return Make("BattleAlchemist_Spawn", Alchemist());
        yield return Make("BattleTrial_Spawn", Trial());
        // The other player's heroes come instead; a total war has two rounds.
        yield return Make("BattleFormation_Spawn", [new([("round", 1)], []), new([("round", 2)], [])]);
    }

    /// <summary>Gentle at first: three new heroes beat round 1, and a beginner's board of eight beats round 20 of stage 1.</summary>
    private static IEnumerable<Wave> Stage(int stage)
    {
        var horde = Horde.Of($"BattleStage_{stage:00}_Spawn");
        for (var round = 1; round <= 20; round++)
            yield return new([("round", round)], Meet(StageRounds.TypeOf(round), round));

        // Each round of a short run is as hard as two of a long one.
        for (var round = 1; round <= ShortRun; round++)
            yield return new([("round", round), ("is10Round", true)], Meet(StageRounds.TypeOf(round), 2 * round));

        IReadOnlyList<Enemy> Meet(StageRoundType type, int step)
        {
            var count = 2 + step / 4 + Math.Min(step / 5, (stage - 2) / 5);
            return type == StageRoundType.Boss && step < LastStep
                ? horde.MeetCaptain((stage - 1) * CaptainsInStage + step / 5 - 1, step, count + MoreGuardsAt(stage, step), LevelAt(stage, step))
                : horde.Meet(type, step, count, LevelAt(stage, step));
        }
    }

    /// <summary>The last captain has one more than others, so that danger does not hang on the boss alone.</summary>
    private static int MoreGuardsAt(int stage, int step) => stage > 3 && step == LastCaptain ? 1 : 0;

    /// <summary>
    /// Levels rise within a run, ever faster, as merged and equipped boards grow. The first three stages let the player get used to a difficulty.
    /// The others keep up with his heroes, and the fourth, seventh and tenth rise a little above their neighbours: danger that comes often need
    /// not be great.
    /// </summary>
    private static int LevelAt(int stage, int step) => 1 + step * (step + 20) * RiseOf(stage) / 240 + LessonAt(stage, step);

    private static int RiseOf(int stage) => stage switch { 1 => 4, 2 => 5, 3 => 9, _ => 9 + stage / 2 + (stage % 3 == 1 ? 1 : 0) };

    private static int LessonAt(int stage, int step) => step is >= Lesson and < LastStep ? stage switch { 1 => 5, 2 => 3, _ => 0 } : 0;

    private static IEnumerable<Wave> Tutorial()
    {
        var horde = Horde.Of("BattleStage_Tutorial_Spawn");
        for (var round = 1; round <= 5; round++)
            yield return new([("round", round)], horde.Meet(StageRounds.TypeOf(round), round, count: 2, level: 1));
    }

    private static IEnumerable<Wave> DailyDungeon(Horde horde) =>
        from difficulty in Enumerable.Range(1, 8)
        from round in Enumerable.Range(1, 3)
        let level = 4 + 2 * (difficulty - 1) * (difficulty + 3) + 2 * (round - 1)
        select new Wave([("difficulty", difficulty), ("round", round)], horde.Meet(BossAt(round, 3), 3 * round, 2 + round + difficulty / 3, level));

    /// <summary>Floor 0 is asked for after the last one.</summary>
    private static IEnumerable<Wave> Tower()
    {
        var horde = Horde.Of("BattleInfiniteTower_Spawn");
        yield return new([("floor", 0)], []);
        for (var floor = 1; floor <= 30; floor++)
            yield return new([("floor", floor)], horde.Meet(BossAt(floor, 10), floor, 3 + floor / 7, 5 + 2 * floor + floor * floor / 40));
    }

    private static IEnumerable<Wave> BattleGround()
    {
        var horde = Horde.Of("BattleGround_Spawn");
        for (var round = 1; round <= 30; round++)
            yield return new([("round", round)], horde.Meet(BossAt(round, 5), round, 2 + round / 5, 1 + round + round * round / 12));
    }

    private static IEnumerable<Wave> Event(Horde horde)
    {
        for (var round = 1; round <= 10; round++)
            yield return new([("round", round)], horde.Meet(StageRounds.TypeOf(round), 2 * round, 3 + round / 3, 1 + round));
    }

    private static IEnumerable<Wave> Alchemist() =>
        from zone in Enumerable.Range(1, 6)
        from round in Enumerable.Range(1, 5)
        select new Wave([("alchemistNodeId", zone), ("round", round)],
            Horde.Of("BattleAlchemist_Spawn").Meet(StageRounds.TypeOf(round), 2 * round + zone, 2 + (round + zone) / 3, 2 * round));

    /// <summary>The player's heroes are of level 60 and the highest grade here.</summary>
    private static IEnumerable<Wave> Trial() =>
        from trial in Enumerable.Range(1, 10)
        from round in Enumerable.Range(1, 3)
        select new Wave([("trialStageId", trial), ("round", round)],
            Horde.Of("BattleTrial_Spawn").Meet(BossAt(round, 3), 3 * round + trial, 3 + round + trial / 4, 95 + 12 * trial + 5 * round));

    private static StageRoundType BossAt(int round, int every) => round % every == 0 ? StageRoundType.Boss : StageRoundType.Battle;

    private static (string Name, string Text) Make(string name, IEnumerable<Wave> waves, IEnumerable<string>? terrain = null) =>
        (name, SpawnFile.Write(waves, terrain ?? []));
}
