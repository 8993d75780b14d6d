namespace Karvex.Data.Client;

/// <summary>A weekly reward tier of a type of duel, for players with a certain score.</summary>
public sealed class ClientPvpWeekendReward : ClientPvpWeekendRewardBase
{
    /// <summary>The minimum score for this tier.</summary>
    public int Score { get; set; }
}
