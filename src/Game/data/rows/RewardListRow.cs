using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A row that gives any number of rewards: kinds, ids and counts belong together by position.</summary>
public abstract class RewardListRow
{
    public string RewardType { get; set { field = value; RewardTypes = Cell.Enums<RewardType>(value); } } = "";
    public List<RewardType> RewardTypes { get; private set; } = [];

    public string RewardId { get; set { field = value; RewardIds = Cell.Ints(value); } } = "";
    public List<int> RewardIds { get; private set; } = [];

    public string RewardCount { get; set { field = value; RewardCounts = Cell.Ints(value); } } = "";
    public List<int> RewardCounts { get; private set; } = [];
}
