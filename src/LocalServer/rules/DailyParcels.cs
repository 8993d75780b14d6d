using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Products that pay once at the purchase and then once a day, by mail.</summary>
internal static class DailyParcels
{
    /// <summary>They begin on the next day. Until they end the product is not sold again.</summary>
    public static ServerShopDailyProduct Order(Call call, ClientShopData product)
    {
        var order = new ServerShopDailyProduct { productId = product.Id, expireTime = EndAfter(call, ShopOffers.DaysOfDelivery) };
        Refusal.If(call.Player.Trade.dailyProducts.Exists(one => one.productId == product.Id && one.expireTime > call.Time));
        call.Player.Trade.dailyProducts.RemoveAll(one => one.productId == product.Id);
        call.Player.Trade.dailyProducts.Add(order);
        return order;
    }

    /// <summary>
    /// For all days since the last one, also those on which the player was away. What is left is counted from that day, whatever the clock said
    /// then: it may have been wrong by years, or be so now.
    /// </summary>
    public static void Send(Call call, long last)
    {
        var passed = (ServerCalendar.DayOf(call.Time) - ServerCalendar.DayOf(last)).Days;
        foreach (var order in call.Player.Trade.dailyProducts)
        {
            // Earlier versions have left orders that go on for decades.
            var left = Math.Clamp((ServerCalendar.DayOf(order.expireTime) - ServerCalendar.DayOf(last)).Days - 1, 0, ShopOffers.DaysOfDelivery);
            var days = Math.Clamp(passed, 0, left);
            order.expireTime = Math.Min(order.expireTime, EndAfter(call, left - days));
            if (days == 0 || call.Data.GetShopData(order.productId) is not { } product) continue;
            foreach (var part in call.Data.GetShopPackageProducts(order.productId))
                if (part.ReceiveDaily == 1)
                    Mailbox.Send(call.Player, call.Now, product.NameKey, part.ERewardType, part.RewardId, part.RewardCount * days);
        }
    }

    /// <summary>The product is sold again on the day after the last parcel.</summary>
    private static long EndAfter(Call call, int days) =>
        ServerCalendar.Stamp(ServerCalendar.DayOf(call.Time).AddDays(days + 1) - CodeHelper.ServerTimeOffset);
}
