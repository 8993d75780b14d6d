/*
 * Holds one reward and parses its type on assignment.
 */
using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A table row with one reward.</summary>
public abstract class RewardRow
{
    public string RewardType { get; set { field = value; ERewardType = Cell.Enum<RewardType>(value); } } = "";
    /// <summary>
    /// Setting this directly leaves the RewardType text unchanged.
    /// </summary>
    public RewardType ERewardType { get; set; }

    public int RewardId { get; set; }
    public int RewardCount { get; set; }
}
