using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

internal readonly record struct Reward(RewardType Type, int Id, int Count)
{
    public static Reward Gold(double count) => new(RewardType.Gold, 0, Round(count));

    public static Reward Gem(int count) => new(RewardType.Gem, 0, count);

    public static Reward HeroExp(double count) => new(RewardType.CharacterExp, 0, Round(count));

    /// <summary>Creates a reward of items. The id of an item is the number of its type.</summary>
    public static Reward Item(ItemType item, int count) => new(RewardType.Item, (int)item, count);

    public static Reward Energy(int count) => new(RewardType.EntrancePoint, 0, count);

    /// <summary>Rounds to two significant digits, so that amounts are easy to read: 1,234 becomes 1,200.</summary>
    public static int Round(double value)
    {
        if (value < 100) return (int)Math.Round(value);
        var step = Math.Pow(10, Math.Floor(Math.Log10(value)) - 1);
        return (int)(Math.Round(value / step) * step);
    }
}
