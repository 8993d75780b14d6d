namespace Karvex.Data.Client;

/// <summary>The rewards for a range of ranks. The range ends at either a rank or a percentage of all players or guilds.</summary>
public sealed class ClientRankingReward : RewardPairRow
{
    /// <summary>The last rank of the range. If it isn't positive, <see cref="RankingPercent"/> applies instead.</summary>
    public int Ranking { get; set; }

    /// <summary>
    /// The last rank of the range as a percentage of all players or guilds. Only used if <see cref="Ranking"/> isn't positive.
    /// </summary>
    public float RankingPercent { get; set; }
}
