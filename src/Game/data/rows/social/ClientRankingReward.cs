using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A band of a ranking, by place or by share of the players.</summary>
public sealed class ClientRankingReward
{
    /// <summary>Last place of the band; 0 or less for a band by share.</summary>
    public int Ranking { get; set; }

    /// <summary>Last percentage of a band by share.</summary>
    public float RankingPercent { get; set; }

    public string RewardType1 { get; set { field = value; ERewardType1 = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType1 { get; private set; }

    public int RewardId1 { get; set; }
    public int RewardCount1 { get; set; }

    public string RewardType2 { get; set { field = value; ERewardType2 = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType2 { get; private set; }

    public int RewardId2 { get; set; }
    public int RewardCount2 { get; set; }
}
