namespace Karvex.Data.Client;

/// <summary>The rewards for a range of ranks. The range ends at either a rank or a percentage of all players.</summary>
public sealed class ClientRankingReward : RewardPairRow
{
    /// <summary>The last rank of the range, or 0 or less if the range ends at a percentage.</summary>
    public int Ranking { get; set; }

    /// <summary>The percentage at which the range ends, if <see cref="Ranking"/> isn't used.</summary>
    public float RankingPercent { get; set; }
}
