using Karvex.Misc;
using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>
/// The enemies in each round of each battle scene. The game itself adjusts their levels to the world difficulty: it lowers them in the first
/// difficulty, and raises them in harder difficulties and in later stages.
/// </summary>
internal static class BattleWaves
{
    private const int ShortRun = 10;
    private const int LastStep = 20;
    private const int CaptainsInStage = 3;
    private const int LastCaptain = 15;

    /// <summary>
    /// The step from which a run is dangerous. A step is one round of a long run, or half a round of a short run. In a long run, players meet a crowd
    /// of enemies at this step.
    /// </summary>
    private const int FirstDanger = 8;

    /// <summary>The stage in which the crowd at <see cref="FirstDanger"/> consists of archers, who all shoot at once.</summary>
    private const int ArchersStage = 5;

    /// <summary>Returns the path and the text of every layout.</summary>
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
        // This layout has no enemies, because the heroes of the other player take their place. The second round is for the total war mode.
        yield return Make("BattleFormation_Spawn", [new([("round", 1)], []), new([("round", 2)], [])]);
    }

    /// <summary>
    /// Returns the waves of a stage. The beginning is easy: three new heroes can win round 1, and a beginner's eight heroes can win round 20 of stage
    /// 1.
    /// </summary>
    private static IEnumerable<Wave> Stage(int stage)
    {
        var horde = Horde.Of($"BattleStage_{stage:00}_Spawn");
        for (var round = 1; round <= 20; round++)
            yield return new([("round", round)], Meet(StageRounds.TypeOf(round), round, isShort: false));

        // Round 1 of a short run is as hard as round 2 of a long run, and so on, because a short run has half as many rounds.
        for (var round = 1; round <= ShortRun; round++)
            yield return new([("round", round), ("is10Round", true)], Meet(StageRounds.TypeOf(round), 2 * round, isShort: true));

        IReadOnlyList<Enemy> Meet(StageRoundType type, int step, bool isShort)
        {
            var count = 2 + step / 4 + MoreEnemiesAt(stage, step, isShort);
            var level = LevelAt(stage, step);
            return type == StageRoundType.Boss && step < LastStep
                ? horde.MeetCaptain((stage - 1) * CaptainsInStage + step / 5 - 1, step, count, level)
                : horde.Meet(type, step, count, level);
        }
    }

    /// <summary>
    /// Returns the number of additional enemies in a round. They make sure that the boss isn't the only danger. Later stages have more of them.
    /// </summary>
    private static int MoreEnemiesAt(int stage, int step, bool isShort) => step switch
    {
        < 5 => 0,
        // Even careful players sometimes lose a life here, but early enough to recover.
        FirstDanger when !isShort => stage == ArchersStage ? 1 : 2,
        LastCaptain => stage switch { > 6 => 2, > 3 => 1, _ => 0 },
        // With more enemies in the last round, players would be stuck at the earlier stages for days.
        LastStep => (stage > 8 ? 1 : 0) - (isShort ? 1 : 0),
        _ => stage > 6 ? 1 : 0,
    };

    /// <summary>
    /// Returns the level of the enemies. From <see cref="FirstDanger"/> on, it is just below the level of the boss, so that players lose a life now
    /// and then. If only the boss were dangerous, they would lose all three lives at once. The first stage is easier. Later stages are made harder by
    /// the table StageDifficultyLevel.
    /// </summary>
    private static int LevelAt(int stage, int step) =>
        1 + (stage > 1 ? 3 : 2) * (step < FirstDanger ? step : 9) + (step == LastStep ? 1 : 0);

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

    /// <summary>Returns the waves of the tower. Floor 0 exists, but has no enemies, because the game loads it after the last floor.</summary>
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
            yield return new([("round", round)], horde.Meet(BossAt(round, 5), round, 2 + (round - 1) / 5, GroundLevelAt(round)));
    }

    /// <summary>
    /// Returns the level of the enemies on the battleground. The level rises faster and faster, so that players can't reach the last rounds for
    /// months. A boss only has the level of the previous round, because most players would lose against the boss otherwise.
    /// </summary>
    private static int GroundLevelAt(int round)
    {
        var step = round % 5 == 0 ? round - 1 : round;
        return 1 + 4 * step + step * step * step / 90;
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

    /// <summary>Returns the waves of the trials, where the player's heroes have level 60 and the highest grade.</summary>
    private static IEnumerable<Wave> Trial() =>
        from trial in Enumerable.Range(1, 10)
        from round in Enumerable.Range(1, 3)
        select new Wave([("trialStageId", trial), ("round", round)],
            Horde.Of("BattleTrial_Spawn").Meet(BossAt(round, 3), 3 * round + trial, 3 + round + trial / 4, 95 + 12 * trial + 5 * round));

    private static StageRoundType BossAt(int round, int every) => round % every == 0 ? StageRoundType.Boss : StageRoundType.Battle;

    private static (string Name, string Text) Make(string name, IEnumerable<Wave> waves, IEnumerable<string>? terrain = null) =>
        (name, SpawnFile.Write(waves, terrain ?? []));
}
