namespace Karvex.Data.Client;

/// <summary>The rewards for a battle in the guild raid. The score is the damage dealt to the boss.</summary>
public sealed class ClientGuildRaidReward : RewardListRow
{
    public int MinScore { get; set; }
    public int MaxScore { get; set; }
}
