namespace Karvex.Data.Client;

/// <summary>A reward tier for ranks.</summary>
public sealed class ClientPvpWeekendRankingReward : ClientPvpWeekendRewardBase
{
    /// <summary>The last rank of the tier.</summary>
    public int Ranking { get; set; }
}
