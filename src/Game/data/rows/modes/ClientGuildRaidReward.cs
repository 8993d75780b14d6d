namespace Karvex.Data.Client;

/// <summary>The rewards for a range of scores in the guild raid.</summary>
public sealed class ClientGuildRaidReward : RewardListRow
{
    public int MinScore { get; set; }
    public int MaxScore { get; set; }
}
