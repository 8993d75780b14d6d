namespace Karvex.Data.Client;

/// <summary>A band of a ranking, by place or by share of the players.</summary>
public sealed class ClientRankingReward : RewardPairRow
{
    /// <summary>Last place of the band; 0 or less for a band by share.</summary>
    public int Ranking { get; set; }

    /// <summary>Last percentage of a band by share.</summary>
    public float RankingPercent { get; set; }
}
