using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

/// <summary>The rewards of stages, daily dungeons and the tutorial battle. The ids of drops are consecutive across all battles.</summary>
internal static class StageRewards
{
    private const int StageCount = 10;
    private static readonly WorldDifficulty[] Difficulties = [.. Enum.GetValues<WorldDifficulty>().Where(value => value != WorldDifficulty.None)];

    private static readonly (int Stage, WorldDifficulty Difficulty)[] Stages =
        [.. from difficulty in Difficulties from stage in Enumerable.Range(1, StageCount) select (stage, difficulty)];

    /// <summary>
    /// Returns the reward factor of a stage. It begins at 1, and rises by 1/6 with each stage on Normal and by 1/9 on other difficulties.
    /// </summary>
    /// <remarks>
    /// The factor must never fall from one stage to the next, because the offline mode repeats the highest cleared stage and would then earn less.
    /// </remarks>
    private static double Worth(int stage, WorldDifficulty difficulty) =>
        1 + NormalStagesBefore(stage, difficulty) / 6.0 + (StagesBefore(stage, difficulty) - NormalStagesBefore(stage, difficulty)) / 9.0;

    private static int StagesBefore(int stage, WorldDifficulty difficulty) => ((int)difficulty - 1) * StageCount + stage - 1;

    private static int NormalStagesBefore(int stage, WorldDifficulty difficulty) => Math.Min(StageCount - 1, StagesBefore(stage, difficulty));

    private readonly record struct Drop(Reward Reward, int Rate = 10000, int Min = 0, bool IsFirst = false, bool IsRound = false)
    {
        public RuneGrade Rune { get; init; }
        public int Event { get; init; }
    }

    /// <summary>The rewards of the tutorial battle, which include tickets for the first summon.</summary>
    private static readonly Drop[] FirstBattle =
    [
        new(Reward.Item(ItemType.CharacterSummonTicket, 3), IsFirst: true), new(Reward.Gold(2000), IsFirst: true),
        new(new(RewardType.AccountExp, 0, 60), IsFirst: true),
    ];

    public static IEnumerable<object> Drops() =>
        Stages.SelectMany(entry => StageDrops(entry.Stage, entry.Difficulty).Select(drop => (entry.Stage, entry.Difficulty, drop)))
            .Concat(
                from dungeon in DungeonRewards.Daily
                from difficulty in Difficulties
                from drop in DailyDrops(dungeon.Reward, difficulty)
                select (dungeon.Scene, difficulty, drop))
            .Concat(FirstBattle.Select(drop => (GameFixedConfig.TUTORIAL_SCENE_ID, WorldDifficulty.Normal, drop)))
            .Select((entry, index) => Row(index + 1, entry.Item1, entry.Item2, entry.drop));

    private static IEnumerable<Drop> StageDrops(int stage, WorldDifficulty difficulty)
    {
        var worth = Worth(stage, difficulty);
        // Gold rewards grow more slowly than experience rewards, because players also need materials to spend gold, and material rewards hardly grow.
        yield return new(Reward.Gold(50 * Math.Sqrt(worth)), IsRound: true);
        // The first victory in a stage gives the most experience, especially to beginners. Repeating a stage gives little.
        yield return new(Reward.HeroExp(Math.Max(20000, 9000 * worth)), IsFirst: true);
        yield return new(Reward.HeroExp(50 * worth), IsRound: true);
        yield return new(new(RewardType.AccountExp, 0, 60 + 6 * NormalStagesBefore(stage, difficulty)));
        yield return new(Reward.Item(ItemType.StageTreasure, 1));
        yield return new(Reward.Item(ItemType.CharacterPromotionMaterial, 1 + (int)difficulty), 6000, Min: 1);
        if (difficulty < WorldDifficulty.Hell1)
            yield return stage % 2 == 1
                ? new(Reward.Item(ItemType.CharacterStatusDice, 2 + (int)difficulty), 4000, Min: 1)
                : new(Reward.Item(ItemType.EnhanceExclusiveWeapon, 2 + (int)difficulty), 4000, Min: 1);
        else
        {
            // At these difficulties, players already have good dice lines and weapons, but they still need hero cards and better artifacts.
            yield return new(Reward.Item(ItemType.CharacterSummonTicket, (int)difficulty - 2), 5000, Min: 1);
            yield return new(Reward.Item(ItemType.ArtifactEnhanceMaterial, (int)difficulty - 2), 3000, Min: 1);
        }

        yield return new(new(RewardType.ExclusiveWeaponRune, 0, 1), 2500) { Rune = RuneOf(stage, difficulty) };
        yield return new(Reward.Item(ItemType.EventItem, 3), Min: 1) { Event = 1 };
    }

    private static RuneGrade RuneOf(int stage, WorldDifficulty difficulty) =>
        (RuneGrade)(1 + ((int)difficulty + (stage > 5 ? 1 : 0)) / 2);

    private static IEnumerable<Drop> DailyDrops(Reward reward, WorldDifficulty difficulty)
    {
        // Gold grows faster than the other rewards, because players always need gold, but eventually stop needing dice and weapon material.
        var growth = reward.Type == RewardType.Gold ? 0.5 : 0.2;
        yield return new(reward with { Count = Reward.Round(reward.Count * (1 + growth * ((int)difficulty - 1))) });
        yield return new(Reward.Gem(30 + 10 * (int)difficulty), IsFirst: true);
    }

    private static object Row(int id, int scene, WorldDifficulty difficulty, Drop drop) => new
    {
        SceneId = scene, WorldDifficulty = difficulty, Difficulty = (int)difficulty, Id = id,
        DropType = drop.Rune == RuneGrade.None ? SceneDropType.Normal : SceneDropType.ExclusiveWeaponRune,
        RewardType = drop.Reward.Type, DropId = drop.Reward.Id, drop.Rate,
        MinCount = drop.Min == 0 ? drop.Reward.Count : drop.Min, MaxCount = drop.Reward.Count,
        ItemGrade = ItemGrade.Normal, RuneGrade = drop.Rune, IsShowInWorldNode = 1,
        Count = drop.Min == 0 ? drop.Reward.Count : 0,
        IsFirstReward = drop.IsFirst, IsRoundReward = drop.IsRound, EventId = drop.Event,
    };

    /// <summary>Returns the rewards for clearing certain rounds, separately for each stage and difficulty. Short runs end after round 10.</summary>
    public static IEnumerable<object> Rounds()
    {
        (int Round, Reward Reward)[] steps =
        [
            (5, Reward.Gem(10)), (10, Reward.Item(ItemType.CharacterSummonTicket, 1)),
            (15, Reward.Gem(20)), (20, Reward.Item(ItemType.CharacterSummonTicket, 2)),
        ];
        var lengths = Sheet.Read("SceneBattleInfo")
            .ToDictionary(row => Enum.Parse<WorldDifficulty>(row["Difficulty"]), row => int.Parse(row["MaxRoundCount"]));
        return
            from entry in Stages
            from step in steps
            where step.Round <= lengths[entry.Difficulty]
            select new
            {
                SceneId = entry.Stage, Difficulty = (int)entry.Difficulty, step.Round,
                RewardType = step.Reward.Type, RewardId = step.Reward.Id, RewardCount = step.Reward.Count,
            };
    }

    public static IEnumerable<object> Missions() =>
        from entry in Stages
        from mission in Enum.GetValues<StageBattleMissionType>()
        let reward = mission switch
        {
            StageBattleMissionType.NoDeathRound => Reward.Gem(20),
            StageBattleMissionType.NoUseEquipment => Reward.Gold(2000 * Worth(entry.Stage, entry.Difficulty)),
            _ => Reward.Item(ItemType.SweepTicket, 2),
        }
        select new
        {
            SceneId = entry.Stage, Difficulty = (int)entry.Difficulty,
            RewardType = reward.Type, RewardId = reward.Id, RewardCount = reward.Count,
            Order = (int)mission, MissionType = mission,
        };

    public static IEnumerable<object> SpecialModes() =>
        from mode in new[] { StageBattleMode.TwoXMode, StageBattleMode.TotalWarMode }
        from entry in Stages
        let rewards = new[]
        {
            Reward.Gem(mode == StageBattleMode.TwoXMode ? 50 : 80),
            Reward.Gold(6000 * Worth(entry.Stage, entry.Difficulty)),
            Reward.Item(ItemType.AdvancedAlchemistMaterial, 1 + (int)entry.Difficulty),
        }
        select new
        {
            BattleMode = mode, SceneId = entry.Stage, Difficulty = (int)entry.Difficulty,
            RewardType = rewards.Select(reward => reward.Type), RewardId = rewards.Select(reward => reward.Id),
            RewardCount = rewards.Select(reward => reward.Count),
        };

    /// <summary>Returns the rewards of the shop's chapter passes: one for each stage that is cleared at the pass's difficulty.</summary>
    public static IEnumerable<object> ChapterPass() =>
        from entry in Stages
        let reward = entry.Stage % 5 == 0 ? Reward.Item(ItemType.CharacterSummonPickupTicket, 10) : Reward.Gem(100 + 20 * (int)entry.Difficulty)
        select new
        {
            WorldDifficulty = entry.Difficulty, SceneId = entry.Stage,
            RewardType = reward.Type, RewardId = reward.Id, RewardCount = reward.Count,
        };
}
