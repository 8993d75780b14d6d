using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Products that pay once at the purchase and then once a day, by mail.</summary>
internal static class DailyParcels
{
    /// <summary>They begin on the next day. Until they end the product is not sold again.</summary>
    public static ServerShopDailyProduct Order(Call call, ClientShopData product)
    {
        var end = ServerCalendar.DayOf(call.Time).AddDays(ShopOffers.DaysOfDelivery + 1) - CodeHelper.ServerTimeOffset;
        var order = new ServerShopDailyProduct { productId = product.Id, expireTime = ServerCalendar.Stamp(end) };
        Refusal.If(call.Player.Trade.dailyProducts.Exists(one => one.productId == product.Id && one.expireTime > call.Time));
        call.Player.Trade.dailyProducts.RemoveAll(one => one.productId == product.Id);
        call.Player.Trade.dailyProducts.Add(order);
        return order;
    }

    /// <summary>For all days since the last one, also those on which the player was away.</summary>
    public static void Send(Call call, long last)
    {
        foreach (var order in call.Player.Trade.dailyProducts)
        {
            var today = ServerCalendar.DayOf(Math.Min(call.Time, order.expireTime - 1));
            var days = (today - ServerCalendar.DayOf(last)).Days;
            if (days <= 0 || call.Data.GetShopData(order.productId) is not { } product) continue;
            foreach (var part in call.Data.GetShopPackageProducts(order.productId))
                if (part.ReceiveDaily == 1)
                    Mailbox.Send(call.Player, call.Now, product.NameKey, part.ERewardType, part.RewardId, part.RewardCount * days);
        }
    }
}
