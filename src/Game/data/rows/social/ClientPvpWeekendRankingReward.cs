namespace Karvex.Data.Client;

/// <summary>A tier of the weekly duel rewards that depend on the player's rank.</summary>
public sealed class ClientPvpWeekendRankingReward : ClientPvpWeekendRewardBase
{
    /// <summary>The last rank of the tier, for example 10 if the tier covers ranks 4 to 10.</summary>
    public int Ranking { get; set; }
}
