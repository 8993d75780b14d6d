namespace Karvex.Data.Client;

/// <summary>A tier of the weekly duel rewards that depend on the player's score.</summary>
public sealed class ClientPvpWeekendReward : ClientPvpWeekendRewardBase
{
    /// <summary>The minimum score for this tier.</summary>
    public int Score { get; set; }
}
