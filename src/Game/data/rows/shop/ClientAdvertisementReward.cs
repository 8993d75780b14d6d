using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The reward for watching an advert.</summary>
public sealed class ClientAdvertisementReward : RewardRow
{
    public int Id { get; set; }

    public string Category { get; set { field = value; ECategory = Cell.Enum<AdvertisementCategory>(value); } } = "";
    public AdvertisementCategory ECategory { get; private set; }

    /// <summary>The product that the player gets instead of a reward; 0 for none.</summary>
    public int ProductId { get; set; }

    /// <summary>The number of times per day that the reward can be claimed.</summary>
    public int MaxRewardCount { get; set; }

    public string DailyDungeonType { get; set { field = value; EDailyDungeonType = Cell.Enum<DailyDungeonType>(value); } } = "";
    public DailyDungeonType EDailyDungeonType { get; private set; }
}
