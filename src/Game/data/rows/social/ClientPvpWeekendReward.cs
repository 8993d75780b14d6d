namespace Karvex.Data.Client;

/// <summary>A tier reached by score.</summary>
public sealed class ClientPvpWeekendReward : ClientPvpWeekendRewardBase
{
    /// <summary>Least score of the tier.</summary>
    public int Score { get; set; }
}
