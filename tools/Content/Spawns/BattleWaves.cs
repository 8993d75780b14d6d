using Karvex.Misc;
using Karvex.Tools.Content.Tables;

namespace Karvex.Tools.Content.Spawns;

/// <summary>The enemies in each round of each battle. The game itself adjusts their levels to the world difficulty and the stage.</summary>
internal static class BattleWaves
{
    private const int ShortRun = 10;
    private const int LastStep = 20;
    private const int CaptainsInStage = 3;
    private const int LastCaptain = 15;

    /// <summary>The first dangerous step of a run: the level of the enemies rises sharply, and a long run also has more enemies than usual.</summary>
    /// <remarks>A step is one round of a long run, or half a round of a short run.</remarks>
    private const int FirstDanger = 8;

    /// <summary>The stage that gets only one additional enemy at <see cref="FirstDanger"/>.</summary>
    /// <remarks>Its enemies at this step are archers, who are dangerous because they all shoot at once.</remarks>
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
        // There are no enemies, because duels use another player's heroes, and formation scenes have no fight. The second round is for total wars.
        yield return Make("BattleFormation_Spawn", [new([("round", 1)], []), new([("round", 2)], [])]);
    }

    /// <summary>Returns the waves of a stage.</summary>
    /// <remarks>In stage 1, three new heroes must be able to win round 1, and a beginner's full squad must be able to win round 20.</remarks>
    private static IEnumerable<Wave> Stage(int stage)
    {
        var horde = Horde.Of($"BattleStage_{stage:00}_Spawn");
        for (var round = 1; round <= 20; round++)
            yield return new([("round", round)], Meet(StageRounds.TypeOf(round), round, isShort: false));

        // A short run has half as many rounds, so its round 1 is as hard as round 2 of a long run.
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

    /// <summary>Returns the number of enemies to add to a round, so that the boss isn't the only danger. A negative number removes enemies.</summary>
    private static int MoreEnemiesAt(int stage, int step, bool isShort) => step switch
    {
        < 5 => 0,
        // Even careful players sometimes lose a life here, but early enough to recover.
        FirstDanger when !isShort => stage == ArchersStage ? 1 : 2,
        LastCaptain => stage switch { > 6 => 2, > 3 => 1, _ => 0 },
        // Only the last two stages get an additional enemy here. In earlier stages, it would stop players for days.
        LastStep => (stage > 8 ? 1 : 0) - (isShort ? 1 : 0),
        _ => stage > 6 ? 1 : 0,
    };

    /// <summary>Returns the level of the enemies. Later stages are also made harder by the table StageDifficultyLevel.</summary>
    /// <remarks>
    /// From <see cref="FirstDanger"/> on, the level is close to that of the stage's last boss, so that players can also lose lives in earlier rounds.
    /// </remarks>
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

    /// <summary>Returns the waves of the tower. Floor 0 has no enemies, but the game loads it after the last floor.</summary>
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

    /// <summary>Returns the level of the enemies on the battleground. It rises so fast that players can't reach the last rounds for months.</summary>
    private static int GroundLevelAt(int round)
    {
        // A boss has the level of the previous round, because most players would lose otherwise.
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
