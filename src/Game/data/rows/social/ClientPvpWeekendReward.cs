namespace Karvex.Data.Client;

/// <summary>A reward tier for scores.</summary>
public sealed class ClientPvpWeekendReward : ClientPvpWeekendRewardBase
{
    /// <summary>The lowest score of the tier.</summary>
    public int Score { get; set; }
}
