/*
 * Holds two numbered reward slots, whose types are parsed when their texts are assigned.
 */
using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A table row with up to two rewards.</summary>
public abstract class RewardPairRow
{
    public string RewardType1 { get; set { field = value; ERewardType1 = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType1 { get; private set; }

    public int RewardId1 { get; set; }
    public int RewardCount1 { get; set; }

    public string RewardType2 { get; set { field = value; ERewardType2 = Cell.Enum<RewardType>(value); } } = "";
    /// <summary>
    /// Stays RewardType.None, the value 0, if no text is assigned, as in a row with one reward.
    /// </summary>
    public RewardType ERewardType2 { get; private set; }

    public int RewardId2 { get; set; }
    public int RewardCount2 { get; set; }
}
