namespace Karvex.Data.Client;

/// <summary>A score band of the guild raid.</summary>
public sealed class ClientGuildRaidReward : RewardListRow
{
    public int MinScore { get; set; }
    public int MaxScore { get; set; }
}
