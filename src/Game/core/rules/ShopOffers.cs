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

    /// <summary>What so many cost together. Whoever shows a price or takes a payment asks here.</summary>
    /// <param name="utcNow">For discounts that come and go.</param>
    public static long PriceOf(ClientShopData product, int count, DateTime utcNow) =>
        IsCheaperInBulk(product) ? BulkPriceOf(product, count) : (long)product.Price * count;

    /// <summary>How much less that is than for each alone, in whole percent. It is only for showing: no price can be worked out with it.</summary>
    public static int SalePercentOf(ClientShopData product, int count, DateTime utcNow)
    {
        var total = (long)product.Price * count;
        if (total <= 0 || !IsCheaperInBulk(product)) return 0;
        // A discount is rounded down to whole gems, and so may seem a percent smaller than it was meant.
        return Math.Max(CodeHelper.GetSalePercentByCount(count), (int)((total - PriceOf(product, count, utcNow)) * 100 / total));
    }

    /// <summary>
    /// A few less never cost more than the next step of the discount: whoever has some tickets already would else pay more than who has none.
    /// </summary>
    private static long BulkPriceOf(ClientShopData product, int count) =>
        Enum.GetValues<DrawCountType>().Select(static step => (int)step).Where(step => step > count).Append(count).Min(paid =>
        {
            var total = (long)product.Price * paid;
            return total - total * CodeHelper.GetSalePercentByCount(paid) / 100;
        });
}
