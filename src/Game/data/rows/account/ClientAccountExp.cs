using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>An account level and its rewards, matched by position.</summary>
public sealed class ClientAccountExp : ILevelRow
{
    public int Level { get; set; }

    /// <summary>Needed to pass this level.</summary>
    public int Exp { get; set; }

    /// <summary>Experience of all lower levels; the loader fills it.</summary>
    public int AccumulateExp { get; set; }

    public string RewardType { get; set { field = value; RewardTypes = Cell.Enums<RewardType>(value); } } = "";
    public List<RewardType> RewardTypes { get; private set; } = [];

    public string RewardId { get; set { field = value; RewardIds = Cell.Ints(value); } } = "";
    public List<int> RewardIds { get; private set; } = [];

    public string RewardCount { get; set { field = value; RewardCounts = Cell.Ints(value); } } = "";
    public List<int> RewardCounts { get; private set; } = [];
}
