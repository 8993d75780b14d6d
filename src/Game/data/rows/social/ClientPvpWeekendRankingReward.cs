namespace Karvex.Data.Client;

/// <summary>A weekly reward tier of a type of duel, for players with a high rank.</summary>
public sealed class ClientPvpWeekendRankingReward : ClientPvpWeekendRewardBase
{
    /// <summary>The last rank of the tier, for example 10 if the tier is for the ranks 4 to 10.</summary>
    public int Ranking { get; set; }
}
