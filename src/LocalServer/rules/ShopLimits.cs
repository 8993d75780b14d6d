using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Counts how often the player has bought each product, because many products have a limit per day, week or month.</summary>
internal static class ShopLimits
{
    /// <summary>Resets the purchase counts of past periods. Keeps the records, because some products require an earlier purchase.</summary>
    public static void Renew(Call call, bool isNewWeek, bool isNewMonth)
    {
        foreach (var count in call.Player.Trade.buyCounts)
            if (Ends(call.Data.GetShopData(count.productId)?.EBuyLimitType)) count.buyCount = 0;

        bool Ends(ShopBuyLimitType? type) => type switch
        {
            ShopBuyLimitType.Daily => true,
            ShopBuyLimitType.Weekly => isNewWeek,
            ShopBuyLimitType.Monthly => isNewMonth,
            _ => false,
        };
    }

    /// <summary>
    /// Resets purchase counts from earlier sales of a product that is now sold again with new dates. The new sale can begin at any time of day.
    /// </summary>
    public static void RenewSales(Call call)
    {
        foreach (var count in call.Player.Trade.buyCounts)
            if (call.Data.GetShopData(count.productId) is { EBuyLimitType: ShopBuyLimitType.Period, IsPeriodicSell: 1 } product
                && count.lastBoughtTime < ServerCalendar.Stamp(product.SellStartDateUtcTime))
                count.buyCount = 0;
    }

    public static ServerShopBuyCount Use(Call call, ClientShopData product, int count)
    {
        var counts = call.Player.Trade.buyCounts;
        var bought = counts.Find(one => one.productId == product.Id);
        if (bought == null) counts.Add(bought = new ServerShopBuyCount { accountId = call.Player.Id, productId = product.Id });
        Refusal.If(count > ShopOffers.CountLeft(product, bought.buyCount), ServerErrorCode.EXCEED_SHOP_BUY_COUNT);
        bought.buyCount = (int)Math.Min(int.MaxValue, (long)bought.buyCount + count);
        bought.lastBoughtTime = call.Time;
        return bought;
    }
}
