/*
 * Calculates the rewards of the dungeons outside the stages: tower, events, alchemist's dungeon
 * and trials. Each method returns one row for each floor, room or trial, repeated for each
 * difficulty where there are several. Rows with more than one reward hold types, ids and counts as
 * parallel lists, taken from the same array so that their order agrees.
 */
using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

internal static class DungeonRewards
{
    /// <summary>The daily dungeons, with the reward of their first difficulty.</summary>
    public static readonly (int Scene, Reward Reward)[] Daily =
    [
        (101, Reward.Gold(5000)), (102, Reward.Item(ItemType.CharacterStatusDice, 10)), (103, Reward.Item(ItemType.EnhanceExclusiveWeapon, 10)),
    ];

    private static readonly (int Id, string Name, int Scene)[] EventScenes =
    [
        (1, "EventBossDungeonName", 511), (2, "EventHeroDungeonName", 512), (3, "EventScarecrowDungeonName", 513),
    ];

    /// <summary>
    /// The tests run from the rarest floor to the most common: floor 10 also divides by 5 and 2,
    /// and must match first. Floor 4 gives 1500 * 2 = 3000 gold, and floor 1 gives 21 gems.
    /// </summary>
    public static IEnumerable<object> Tower() =>
        from floor in Enumerable.Range(1, 30)
        let reward = floor % 10 == 0 ? Reward.Item(ItemType.CharacterSummonPickupTicket, 10)
            : floor % 5 == 0 ? Reward.Item(ItemType.PetSummonTicket, 5)
            : floor % 2 == 0 ? Reward.Gold(1500 * Math.Sqrt(floor))
            : Reward.Gem(20 + floor)
        select new { Floor = floor, RewardType = reward.Type, RewardId = reward.Id, RewardCount = reward.Count };

    /// <summary>
    /// Each event has ten difficulties, from 15 items and 500 gold up to 60 items and 5000 gold.
    /// </summary>
    public static IEnumerable<object> Events() =>
        from dungeon in EventScenes
        from difficulty in Enumerable.Range(1, 10)
        let rewards = new[] { Reward.Item(ItemType.EventItem, 10 + 5 * difficulty), Reward.Gold(500 * difficulty) }
        select new
        {
            dungeon.Id, NameKey = dungeon.Name, DescKey = $"EventDungeon_{dungeon.Id}_Desc", SceneId = dungeon.Scene,
            Difficulty = difficulty, RewardType = rewards.Select(reward => reward.Type),
            RewardCount = rewards.Select(reward => reward.Count), RewardId = rewards.Select(reward => reward.Id),
        };

    /// <summary>Returns the rooms of the alchemist's dungeon. Their path on the map winds from the lower left to the upper right.</summary>
    public static IEnumerable<object> AlchemistZones()
    {
        (int X, int Y)[] places = [(-620, -180), (-380, 40), (-120, -120), (140, 80), (400, -60), (640, 160)];
        // The number of rooms follows from the places. Difficulty number 2 in zone 3 gives level
        // 12 + 10 = 22, 18 alchemist materials and 4 artifact materials. A difficulty adds 12
        // levels but the zones span 25, so late rooms are harder than the first rooms of the next
        // difficulty.
        return
            from difficulty in Enum.GetValues<AlchemistDifficultyType>()
            from zone in Enumerable.Range(1, places.Length)
            let level = 12 * ((int)difficulty - 1) + 5 * (zone - 1)
            let rewards = new[]
            {
                Reward.Item(ItemType.AlchemistMaterial, 4 + 2 * zone + 4 * (int)difficulty),
                Reward.Item(ItemType.ArtifactEnhanceMaterial, 1 + zone / 2 + (int)difficulty),
            }
            select new
            {
                // The id repeats for each difficulty, so only id and difficulty together identify
                // a row. Level 22 gives a battle power of 25000 * 2.1 = 52500 before rounding.
                Id = zone, SceneId = 601, RewardType = rewards.Select(reward => reward.Type),
                RewardCount = rewards.Select(reward => reward.Count), RewardId = rewards.Select(reward => reward.Id),
                IconName = $"lobby_icon_alchemist_{zone:00}", Difficulty = difficulty, MonsterLevel = level,
                BattlePower = Reward.Round(25000 * (1 + 0.05 * level)), PositionX = places[zone - 1].X, PositionY = places[zone - 1].Y,
            };
    }

    /// <summary>
    /// Rewards grow evenly, from 60 gems and 5 materials in trial 1 to 150 gems and 14 materials in
    /// trial 10.
    /// </summary>
    public static IEnumerable<object> Trials() =>
        from trial in Enumerable.Range(1, 10)
        let rewards = new[] { Reward.Gem(50 + 10 * trial), Reward.Item(ItemType.ArtifactEnhanceMaterial, 4 + trial) }
        select new
        {
            Id = trial, SceneId = 701, RewardType = rewards.Select(reward => reward.Type),
            RewardCount = rewards.Select(reward => reward.Count), RewardId = rewards.Select(reward => reward.Id),
        };
}
