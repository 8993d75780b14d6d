using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

internal static class Drops
{
    /// <param name="times">A sure drop is counted once and multiplied.</param>
    public static void Give(Call call, ClientSceneDrop drop, int times = 1)
    {
        if (drop.Rate < 10000 && !call.Chance.Hits(drop.Rate)) return;
        var count = drop.Count >= 1 ? drop.Count : call.Chance.Between(drop.MinCount, drop.MaxCount);
        if (drop.GetRewardType() == RewardType.ExclusiveWeaponRune && drop.DropId == 0)
            call.Goods.Give(RewardType.ExclusiveWeaponRuneGrade, (int)drop.ERuneGrade, count * times);
        else
            call.Goods.Give(drop.GetRewardType(), drop.DropId, count * times);
    }
}
