using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>What watching an advert gives.</summary>
public sealed class ClientAdvertisementReward : RewardRow
{
    public int Id { get; set; }

    public string Category { get; set { field = value; ECategory = Cell.Enum<AdvertisementCategory>(value); } } = "";
    public AdvertisementCategory ECategory { get; private set; }

    /// <summary>Product bought in place of a reward; 0 for none.</summary>
    public int ProductId { get; set; }

    /// <summary>How often the reward can be taken.</summary>
    public int MaxRewardCount { get; set; }

    public string DailyDungeonType { get; set { field = value; EDailyDungeonType = Cell.Enum<DailyDungeonType>(value); } } = "";
    public DailyDungeonType EDailyDungeonType { get; private set; }
}
