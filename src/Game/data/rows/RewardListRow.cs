using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>
/// A table row with any number of rewards. Types, ids and counts with the same index belong together.
/// </summary>
public abstract class RewardListRow
{
    public string RewardType { get; set { field = value; RewardTypes = Cell.Enums<RewardType>(value); } } = "";
    public List<RewardType> RewardTypes { get; private set; } = [];

    public string RewardId { get; set { field = value; RewardIds = Cell.Ints(value); } } = "";
    public List<int> RewardIds { get; private set; } = [];

    public string RewardCount { get; set { field = value; RewardCounts = Cell.Ints(value); } } = "";
    public List<int> RewardCounts { get; private set; } = [];
}
