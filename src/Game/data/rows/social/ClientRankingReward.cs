namespace Karvex.Data.Client;

/// <summary>
/// The rewards for a range of ranks. The range is given by its last rank or by a percentage of the players.
/// </summary>
public sealed class ClientRankingReward : RewardPairRow
{
    /// <summary>The last rank of the range; 0 or less if the range is given by a percentage.</summary>
    public int Ranking { get; set; }

    /// <summary>The last percentage of the range, if it is given by a percentage.</summary>
    public float RankingPercent { get; set; }
}
