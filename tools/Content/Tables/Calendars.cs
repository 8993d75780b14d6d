/*
 * Calculates the rewards that players collect day by day or step by step: attendance and the
 * season pass. Both pick rewards from a repeating cycle by the remainder of the day or step,
 * except the seven fixed days of the opening event. In the daily calendar, whole weeks raise two
 * rewards: tickets grow from 6 on day 7 to 9 on day 28, and gold from 3000 on day 1 to 4500 on day
 * 22.
 */
using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

internal static class Calendars
{
    /// <summary>
    /// Start and end of the period in each row of both tables. Keep the format of the two strings
    /// the same.
    /// </summary>
    public const string Always = "2000-01-01 00:00:00";
    public const string Never = "2099-01-01 00:00:00";

    /// <summary>Returns the two attendance calendars: one of 28 days with the best reward every seventh day, and one for new players.</summary>
    public static IEnumerable<object> Attendance() =>
        Enumerable.Range(1, 28).Select(day => Row(AttendanceType.Daily, day, (day % 7) switch
        {
            0 => Reward.Item(ItemType.CharacterSummonTicket, 5 + day / 7),
            1 => Reward.Gold(3000 + 500 * (day / 7)),
            2 => Reward.Energy(30),
            3 => Reward.Gem(50),
            4 => Reward.Item(ItemType.CharacterPromotionMaterial, 5),
            5 => Reward.HeroExp(2000),
            _ => Reward.Item(ItemType.PetSummonTicket, 3),
        }))
        .Concat(new[]
        {
            Reward.Gem(300), Reward.Item(ItemType.CharacterSummonTicket, 10), Reward.Gold(20000), Reward.Item(ItemType.PetSummonTicket, 10),
            Reward.HeroExp(10000), Reward.Item(ItemType.CharacterMasterCard, 10), Reward.Item(ItemType.CharacterSummonPickupTicket, 20),
        }.Select((reward, index) => Row(AttendanceType.OpenEvent, index + 1, reward)));

    /// <summary>
    /// Gives both calendars the same columns. The type also selects the name key, so a new type
    /// needs its own text.
    /// </summary>
    private static object Row(AttendanceType type, int day, Reward reward) => new
    {
        Type = type, NameKey = $"Attendance_{type}", Day = day,
        RewardType = reward.Type, RewardId = reward.Id, RewardCount = reward.Count, StartDate = Always, EndDate = Never,
    };

    /// <summary>Returns the free and the premium rewards of season 1. Daily quests give 100 points a day, enough for one step of the pass.</summary>
    public static IEnumerable<object> SeasonPass() =>
        from step in Enumerable.Range(1, 30)
        from isPremium in new[] { false, true }
        let reward = isPremium ? Premium(step) : Free(step)
        select new
        {
            // The free and the premium row of a step need the same points, from 100 at step 1 to
            // 3000 at step 30.
            PassType = SeasonPassType.Season, Id = 1, IsPremium = isPremium, Step = step, NeedPoint = 100 * step,
            RewardType = reward.Type, RewardId = reward.Id, RewardCount = reward.Count, StartDate = Always, EndDate = Never,
        };

    /// <summary>
    /// Remainder 0 is every fifth step, so the pass ends on tickets at step 30.
    /// </summary>
    private static Reward Free(int step) => (step % 5) switch
    {
        0 => Reward.Item(ItemType.CharacterSummonTicket, 3),
        1 => Reward.Gold(4000),
        2 => Reward.Energy(20),
        3 => Reward.Item(ItemType.CharacterPromotionMaterial, 3),
        _ => Reward.Gem(20),
    };

    /// <summary>
    /// Follows the same cycle of five as Free, so the pickup tickets fall on the same steps as the
    /// free tickets.
    /// </summary>
    private static Reward Premium(int step) => (step % 5) switch
    {
        0 => Reward.Item(ItemType.CharacterSummonPickupTicket, 8),
        1 => Reward.Gem(80),
        2 => Reward.Item(ItemType.CharacterMasterCard, 3),
        3 => Reward.Item(ItemType.ArtifactEnhanceMaterial, 5),
        _ => Reward.Gold(15000),
    };
}
