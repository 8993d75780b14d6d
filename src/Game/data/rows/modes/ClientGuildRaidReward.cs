using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A score band of the guild raid; rewards are matched by position.</summary>
public sealed class ClientGuildRaidReward
{
    public int MinScore { get; set; }
    public int MaxScore { get; set; }

    public string RewardType { get; set { field = value; RewardTypes = Cell.Enums<RewardType>(value); } } = "";
    public List<RewardType> RewardTypes { get; private set; } = [];

    public string RewardCount { get; set { field = value; RewardCounts = Cell.Ints(value); } } = "";
    public List<int> RewardCounts { get; private set; } = [];

    public string RewardId { get; set { field = value; RewardIds = Cell.Ints(value); } } = "";
    public List<int> RewardIds { get; private set; } = [];
}
