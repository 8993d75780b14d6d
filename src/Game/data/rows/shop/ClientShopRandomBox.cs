using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>An entry of a random box; all rows of an <see cref="Id"/> make the box.</summary>
public sealed class ClientShopRandomBox
{
    public int Id { get; set; }

    public string RewardType { get; set { field = value; ERewardType = Cell.Enum<RewardType>(value); } } = "";
    public RewardType ERewardType { get; set; }

    public int RewardId { get; set; }
    public int RewardCount { get; set; }

    /// <summary>Chance in hundredths of a percent.</summary>
    public int Rate { get; set; }
}
