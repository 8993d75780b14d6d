using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

internal static class RankingRewards
{
    /// <summary>Returns the first table row that covers the rank. A row's limit is either a rank or a percentage of all players or guilds.</summary>
    public static ClientRankingReward? Find(List<ClientRankingReward> rows, int rank, int everybody) =>
        rows.Find(row => row.Ranking > 0 ? rank <= row.Ranking : rank * 100f / Math.Max(1, everybody) <= row.RankingPercent);

    public static void Give(Call call, ClientRankingReward row)
    {
        call.Goods.Give(row.ERewardType1, row.RewardId1, row.RewardCount1);
        call.Goods.Give(row.ERewardType2, row.RewardId2, row.RewardCount2);
    }

    public static void Send(Call call, Player to, string title, ClientRankingReward row)
    {
        Mailbox.Send(to, call.Now, title, row.ERewardType1, row.RewardId1, row.RewardCount1);
        Mailbox.Send(to, call.Now, title, row.ERewardType2, row.RewardId2, row.RewardCount2);
    }
}
