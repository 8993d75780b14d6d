using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A product in the shop, or a part of a package.</summary>
public sealed class ClientShopData : RewardRow
{
    public int Id { get; set; }

    public string ProductCategory { get; set { field = value; EProductCategory = Cell.Enum<ProductCategory>(value); } } = "";
    public ProductCategory EProductCategory { get; private set; }

    /// <summary>Unused column. The display category decides the tab instead.</summary>
    public string ShopCategory { get; set; } = "";

    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public int Order { get; set; }

    /// <summary>The package that contains this product; 0 if the product is sold on its own.</summary>
    public int PackageId { get; set; }

    public string DisplayCategory { get; set { field = value; EDisplayDisplayCategory = Cell.Enum<ShopDisplayCategory>(value); } } = "";
    public ShopDisplayCategory EDisplayDisplayCategory { get; private set; }

    /// <summary>The id of the skin if the product is a skin. The reward id is then the id of the hero.</summary>
    public int RewardId2 { get; set; }

    public string PaymentMethod { get; set { field = value; EPaymentMethodType = Cell.Enum<ShopPaymentMethodType>(value); } } = "";
    public ShopPaymentMethodType EPaymentMethodType { get; private set; }

    /// <summary>Whether the product is free. Parts of packages have no price either, but are only sold with their package.</summary>
    public bool IsGift => EPaymentMethodType == ShopPaymentMethodType.Free && EProductCategory != Misc.ProductCategory.PackageComponent;

    /// <summary>The id of the item that the player pays with, or of the advert that the player watches.</summary>
    public int PaymentId { get; set; }

    public int Price { get; set; }

    public string BuyLimitType { get; set { field = value; EBuyLimitType = Cell.Enum<ShopBuyLimitType>(value); } } = "";
    public ShopBuyLimitType EBuyLimitType { get; private set; }

    public int BuyLimitCount { get; set; }
    public string Icon { get; set; } = "";

    /// <summary>1 if this part of a package is delivered daily instead of immediately.</summary>
    public int ReceiveDaily { get; set; }

    public string OutbreakType { get; set { field = value; EOutBreakType = Cell.Enum<ShopOutbreakType>(value); } } = "";
    public ShopOutbreakType EOutBreakType { get; private set; }

    /// <summary>
    /// The id of the hero or stage that triggers the timed offer. <see cref="OutbreakType"/> determines whether it is a hero or a stage.
    /// </summary>
    public int OutbreakId { get; set; }

    /// <summary>The duration of a timed offer, in hours.</summary>
    public int OutbreakEndHour { get; set; }

    /// <summary>1 to show the product's own icon. Otherwise, the icon of the reward is shown.</summary>
    public int ApplyIcon { get; set; }

    public string IconAtlas { get; set; } = "";
    public string PackageBg { get; set; } = "";
    public string PackageBgAtlas { get; set; } = "";

    /// <summary>1 if the product is only sold between its start and end dates, which the table gives in server time.</summary>
    public int IsPeriodicSell { get; set; }

    public string SellStartDate { set => SellStartDateUtcTime = Cell.ServerDate(value); }
    public DateTime SellStartDateUtcTime { get; private set; }

    public string SellEndDate { set => SellEndDateUtcTime = Cell.ServerDate(value); }
    public DateTime SellEndDateUtcTime { get; private set; }

    /// <summary>1 if a package is listed on its tab.</summary>
    public int IsShow { get; set; }

    /// <summary>The product that must have been bought before; 0 for none.</summary>
    public int OpenConditionProductId { get; set; }
}
