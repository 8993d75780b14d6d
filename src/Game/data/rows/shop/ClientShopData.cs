using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A product of the shop, or a part of a package.</summary>
public sealed class ClientShopData : RewardRow
{
    public int Id { get; set; }

    public string ProductCategory { get; set { field = value; EProductCategory = Cell.Enum<ProductCategory>(value); } } = "";
    public ProductCategory EProductCategory { get; private set; }

    /// <summary>Not read; the display category picks the tab.</summary>
    public string ShopCategory { get; set; } = "";

    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public int Order { get; set; }

    /// <summary>Package that the row is a part of; 0 for a product of its own.</summary>
    public int PackageId { get; set; }

    public string DisplayCategory { get; set { field = value; EDisplayDisplayCategory = Cell.Enum<ShopDisplayCategory>(value); } } = "";
    public ShopDisplayCategory EDisplayDisplayCategory { get; private set; }

    /// <summary>Skin id of a skin, whose reward id is the hero.</summary>
    public int RewardId2 { get; set; }

    public string PaymentMethod { get; set { field = value; EPaymentMethodType = Cell.Enum<ShopPaymentMethodType>(value); } } = "";
    public ShopPaymentMethodType EPaymentMethodType { get; private set; }

    /// <summary>A gift to whoever comes by. Parts of packages cost nothing either, but come only with them.</summary>
    public bool IsGift => EPaymentMethodType == ShopPaymentMethodType.Free && EProductCategory != Misc.ProductCategory.PackageComponent;

    /// <summary>Item paid with.</summary>
    public int PaymentId { get; set; }

    public int Price { get; set; }

    public string BuyLimitType { get; set { field = value; EBuyLimitType = Cell.Enum<ShopBuyLimitType>(value); } } = "";
    public ShopBuyLimitType EBuyLimitType { get; private set; }

    public int BuyLimitCount { get; set; }
    public string Icon { get; set; } = "";

    /// <summary>1 for a part that comes once a day instead of at the purchase.</summary>
    public int ReceiveDaily { get; set; }

    public string OutbreakType { get; set { field = value; EOutBreakType = Cell.Enum<ShopOutbreakType>(value); } } = "";
    public ShopOutbreakType EOutBreakType { get; private set; }

    /// <summary>Hero or scene of the event.</summary>
    public int OutbreakId { get; set; }

    /// <summary>Hours that the timed offer lasts.</summary>
    public int OutbreakEndHour { get; set; }

    /// <summary>1 shows the icon below, anything else that of the reward.</summary>
    public int ApplyIcon { get; set; }

    public string IconAtlas { get; set; } = "";
    public string PackageBg { get; set; } = "";
    public string PackageBgAtlas { get; set; } = "";

    /// <summary>1 sells only within the dates, which are written in server time.</summary>
    public int IsPeriodicSell { get; set; }

    public string SellStartDate { set => SellStartDateUtcTime = Cell.ServerDate(value); }
    public DateTime SellStartDateUtcTime { get; private set; }

    public string SellEndDate { set => SellEndDateUtcTime = Cell.ServerDate(value); }
    public DateTime SellEndDateUtcTime { get; private set; }

    /// <summary>1 lists a package on its tab.</summary>
    public int IsShow { get; set; }

    /// <summary>Product that must have been bought before; 0 for none.</summary>
    public int OpenConditionProductId { get; set; }
}
