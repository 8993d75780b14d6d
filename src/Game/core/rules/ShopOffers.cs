using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>Whether a product of the shop is sold, how often, and what some of it cost together.</summary>
public static class ShopOffers
{
    /// <summary>The random box that opens with what stages give.</summary>
    public const int StageTreasureBox = 2;

    /// <summary>For products that pay every day. Their texts promise it.</summary>
    public const int DaysOfDelivery = 30;

    public static bool IsInSeason(ClientShopData product, DateTime utcNow) =>
        product.IsPeriodicSell != 1 || (product.SellStartDateUtcTime <= utcNow && utcNow <= product.SellEndDateUtcTime);

    /// <summary>Some products are sold only to who has bought another one, in whatever period: its record stays when the count begins anew.</summary>
    public static bool IsUnlocked(ClientShopData product, List<ServerShopBuyCount> bought) =>
        product.OpenConditionProductId == 0 || bought.Exists(one => one.productId == product.OpenConditionProductId);

    /// <summary>How many can be bought at once, now that so many were bought in the present period.</summary>
    public static int CountLeft(ClientShopData product, int bought) =>
        product.EBuyLimitType == ShopBuyLimitType.None || product.BuyLimitCount <= 0
            ? GameFixedConfig.MAX_SHOP_BUY_COUNT
            : Math.Clamp(product.BuyLimitCount - bought, 0, GameFixedConfig.MAX_SHOP_BUY_COUNT);

    /// <summary>When an offer that some event of the player's has opened closes again.</summary>
    public static DateTime EndOf(ServerShopOutbreakProduct offer, ClientShopData product) =>
        CodeHelper.ConvertUnixTimeStampToUTCTime(offer.outbreakTime).AddHours(product.OutbreakEndHour);

    /// <summary>Tickets for summons.</summary>
    public static bool IsCheaperInBulk(ClientShopData product) => product.Id is 106 or 108 or 112 or 113;

    /// <summary>What is taken off the price of so many together. Whoever shows a price or takes a payment asks here.</summary>
    /// <param name="utcNow">For discounts that come and go.</param>
    public static int SalePercentOf(ClientShopData product, int count, DateTime utcNow) =>
        IsCheaperInBulk(product) ? CodeHelper.GetSalePercentByCount(count) : 0;

    public static long PriceOf(ClientShopData product, int count, DateTime utcNow) =>
        PriceOf(product, count, SalePercentOf(product, count, utcNow));

    public static long PriceOf(ClientShopData product, int count, int salePercent)
    {
        var total = (long)product.Price * count;
        return total - total * salePercent / 100;
    }
}
