/*
 * Calculates the experience and rewards of 60 account levels, and the experience of 20 guild
 * levels, from power curves.
 */
using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

internal static class AccountGrowth
{
    public static IEnumerable<object> Levels() =>
        from level in Enumerable.Range(1, 60)
        let rewards = RewardsAt(level)
        select new
        {
            // Level 1 needs 60 + 40 = 100 before rounding. The three reward columns are parallel
            // lists, which are empty at level 1.
            Level = level, Exp = Reward.Round(60 + 40 * Math.Pow(level, 1.4)),
            RewardType = rewards.Select(reward => reward.Type), RewardId = rewards.Select(reward => reward.Id),
            RewardCount = rewards.Select(reward => reward.Count),
        };

    /// <summary>
    /// The test for 10 must precede the test for 5, which would also match level 10.
    /// </summary>
    private static Reward[] RewardsAt(int level) => level switch
    {
        1 => [],
        _ when level % 10 == 0 => [Reward.Energy(60), Reward.Gem(300), Reward.Item(ItemType.CharacterSummonPickupTicket, 5)],
        _ when level % 5 == 0 => [Reward.Energy(60), Reward.Gem(100), Reward.Item(ItemType.CharacterSummonTicket, 5)],
        _ => [Reward.Energy(30), Reward.Gem(30)],
    };

    public static IEnumerable<object> GuildLevels() =>
        from level in Enumerable.Range(1, 20)
        select new { Level = level, NeedExp = Reward.Round(1000 * Math.Pow(level, 1.6)) };
}
