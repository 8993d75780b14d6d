using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class Drops
{
    /// <param name="times">A sure drop is counted once and multiplied.</param>
    public static void Give(Call call, ClientSceneDrop drop, int times = 1)
    {
        var (type, id, count) = Draw(call, drop);
        call.Goods.Give(type, id, count * times);
    }

    /// <returns>None of it, with a drop that is not sure and did not fall.</returns>
    public static (RewardType Type, int Id, int Count) Draw(Call call, ClientSceneDrop drop)
    {
        if (drop.Rate < 10000 && !call.Chance.Hits(drop.Rate)) return default;
        var count = drop.Count >= 1 ? drop.Count : call.Chance.Between(drop.MinCount, drop.MaxCount);
        return drop.GetRewardType() == RewardType.ExclusiveWeaponRune && drop.DropId == 0
            ? (RewardType.ExclusiveWeaponRuneGrade, (int)drop.ERuneGrade, count)
            : (drop.GetRewardType(), drop.DropId, count);
    }
}
