using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Misc;

/// <summary>Determines whether a shop product is for sale, the quantity that can be bought, and the total price.</summary>
public static class ShopOffers
{
    /// <summary>The id of the random box that players open with items from stages.</summary>
    public const int StageTreasureBox = 2;

    /// <summary>The duration of products with daily deliveries, in days. The product texts promise this number.</summary>
    public const int DaysOfDelivery = 30;

    public static bool IsInSeason(ClientShopData product, DateTime utcNow) =>
        product.IsPeriodicSell != 1 || (product.SellStartDateUtcTime <= utcNow && utcNow <= product.SellEndDateUtcTime);

    /// <summary>Whether the player has ever bought the product that this one requires. True if it requires none.</summary>
    public static bool IsUnlocked(ClientShopData product, List<ServerShopBuyCount> bought) =>
        product.OpenConditionProductId == 0 || bought.Exists(one => one.productId == product.OpenConditionProductId);

    /// <summary>Returns the largest quantity that the player can buy at once.</summary>
    /// <param name="bought">The quantity already bought in the current period.</param>
    public static int CountLeft(ClientShopData product, int bought) =>
        product.EBuyLimitType == ShopBuyLimitType.None || product.BuyLimitCount <= 0
            ? GameFixedConfig.MAX_SHOP_BUY_COUNT
            : Math.Clamp(product.BuyLimitCount - bought, 0, GameFixedConfig.MAX_SHOP_BUY_COUNT);

    /// <summary>Returns the time at which a timed offer ends. Timed offers are triggered by an event, such as the promotion of a hero.</summary>
    public static DateTime EndOf(ServerShopOutbreakProduct offer, ClientShopData product) =>
        CodeHelper.ConvertUnixTimeStampToUTCTime(offer.outbreakTime).AddHours(product.OutbreakEndHour);

    /// <summary>Whether the product has a quantity discount. Only tickets for featured summons have one.</summary>
    public static bool IsCheaperInBulk(ClientShopData product) => product.Id is 106 or 108 or 112 or 113;

    /// <summary>Returns the total price for a quantity. All code that shows a price or takes a payment must use this method.</summary>
    public static long PriceOf(ClientShopData product, int count) =>
        IsCheaperInBulk(product) ? BulkPriceOf(product, count) : (long)product.Price * count;

    /// <summary>Returns the quantity discount in percent. Only for display: use <see cref="PriceOf"/> to calculate a price.</summary>
    public static int SalePercentOf(ClientShopData product, int count)
    {
        var total = (long)product.Price * count;
        if (total <= 0 || !IsCheaperInBulk(product)) return 0;
        // Return at least the nominal discount, because the calculated one may be 1 lower after rounding to whole gems.
        return Math.Max(CodeHelper.GetSalePercentByCount(count), (int)((total - PriceOf(product, count)) * 100 / total));
    }

    /// <summary>Returns the discounted price, which is never higher than that of a larger quantity: 49 tickets don't cost more than 50.</summary>
    private static long BulkPriceOf(ClientShopData product, int count) =>
        Enum.GetValues<DrawCountType>().Select(static step => (int)step).Where(step => step > count).Append(count).Min(paid =>
        {
            var total = (long)product.Price * paid;
            return total - total * CodeHelper.GetSalePercentByCount(paid) / 100;
        });
}
