namespace Karvex.Data.Client;

/// <summary>A tier reached by rank.</summary>
public sealed class ClientPvpWeekendRankingReward : ClientPvpWeekendRewardBase
{
    /// <summary>Last rank of the tier.</summary>
    public int Ranking { get; set; }
}
