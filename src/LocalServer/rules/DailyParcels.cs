using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Shop products that give some goods at once, and more goods every day by mail.</summary>
internal static class DailyParcels
{
    /// <summary>
    /// Schedules a product's daily mails, starting tomorrow. The player can't buy the product again until the day after the last mail.
    /// </summary>
    public static ServerShopDailyProduct Order(Call call, ClientShopData product)
    {
        var order = new ServerShopDailyProduct { productId = product.Id, expireTime = EndAfter(call, ShopOffers.DaysOfDelivery) };
        Refusal.If(call.Player.Trade.dailyProducts.Exists(one => one.productId == product.Id && one.expireTime > call.Time));
        call.Player.Trade.dailyProducts.RemoveAll(one => one.productId == product.Id);
        call.Player.Trade.dailyProducts.Add(order);
        call.Player.Trade.parcels.RemoveAll(one => one.productId == product.Id);
        call.Player.Trade.parcels.AddRange(ContentsOf(call, product.Id));
        return order;
    }

    /// <summary>Returns what each daily mail contains. Saved with the order, because an update can change or remove the product.</summary>
    private static IEnumerable<Trade.Parcel> ContentsOf(Call call, int productId) =>
        call.Data.GetShopPackageProducts(productId).Where(static part => part.ReceiveDaily == 1).Select(part => new Trade.Parcel
        {
            productId = productId,
            title = call.Data.GetShopData(productId)?.NameKey ?? "",
            type = part.ERewardType,
            id = part.RewardId,
            count = part.RewardCount,
        });

    /// <summary>Mails the daily goods that have become due since the player's last visit.</summary>
    /// <param name="last">
    /// The time of the player's last visit. The number of mails that were left is calculated for this time, because the clock may have been corrected
    /// since.
    /// </param>
    public static void Send(Call call, long last)
    {
        var passed = (ServerCalendar.DayOf(call.Time) - ServerCalendar.DayOf(last)).Days;
        foreach (var order in call.Player.Trade.dailyProducts)
        {
            // Limit the remaining days, because earlier versions saved orders that last for decades.
            var left = Math.Clamp((ServerCalendar.DayOf(order.expireTime) - ServerCalendar.DayOf(last)).Days - 1, 0, ShopOffers.DaysOfDelivery);
            var days = Math.Clamp(passed, 0, left);
            order.expireTime = Math.Min(order.expireTime, EndAfter(call, left - days));
            var parcels = call.Player.Trade.parcels;
            // Earlier versions saved only the order.
            if (!parcels.Exists(one => one.productId == order.productId)) parcels.AddRange(ContentsOf(call, order.productId));
            foreach (var parcel in parcels.Where(one => one.productId == order.productId))
                Mailbox.Send(call.Player, call.Now, parcel.title, parcel.type, parcel.id, parcel.count * days);
        }
    }

    /// <summary>Returns the time at which an order ends: the midnight after its last mail.</summary>
    /// <param name="days">The number of daily mails that are left.</param>
    private static long EndAfter(Call call, int days) =>
        ServerCalendar.Stamp(ServerCalendar.DayOf(call.Time).AddDays(days + 1) - CodeHelper.ServerTimeOffset);
}
