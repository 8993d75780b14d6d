/*
 * Turns a shop request into goods, payment and an updated purchase count. The constructor
 * validates the quantity and product and resolves the parts to deliver. Make then checks the offer
 * and the room for the goods, counts the purchase against its limit, charges the price and hands
 * out the parts. DailyProduct is set only by Make, so read it afterwards.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>The purchase of a product in a certain quantity.</summary>
internal sealed class Purchase
{
    private readonly Call call;
    private readonly ClientShopData product;
    private readonly int count;
    private readonly List<ClientShopData> parts;

    public Purchase(Call call, int productId, int count)
    {
        Refusal.Unless(count is >= 1 and <= GameFixedConfig.MAX_SHOP_BUY_COUNT);
        product = call.Data.GetShopData(productId) ?? throw new Refusal();
        // Components are delivered only through their package, never by their own id.
        Refusal.If(product.EProductCategory == ProductCategory.PackageComponent);
        (this.call, this.count) = (call, count);
        // A single product is its own only part, so Make treats both cases alike.
        parts = product.EProductCategory == ProductCategory.Package ? call.Data.GetShopPackageProducts(product.Id) : [product];
    }

    /// <summary>The daily mails that the player has bought with the product, or null if there are none.</summary>
    public ServerShopDailyProduct? DailyProduct { get; private set; }

    public ServerShopBuyCount Make()
    {
        CheckOffer();
        // Daily parts need room too. Three packages with 5 of an item need room for 15.
        foreach (var part in parts) call.Goods.NeedRoom(part.ERewardType, part.RewardId, part.RewardCount * count);
        var bought = ShopLimits.Use(call, product, count);
        Pay();
        foreach (var part in parts)
            if (part.ReceiveDaily == 0) call.Goods.Give(part.ERewardType, part.RewardId, part.RewardCount * count, part.RewardId2);
        // One order covers the product, however many of its parts are daily.
        if (parts.Exists(part => part.ReceiveDaily == 1)) DailyProduct = DailyParcels.Order(call, product);
        return bought;
    }

    private void CheckOffer()
    {
        Refusal.Unless(ShopOffers.IsInSeason(product, call.Now), ServerErrorCode.NOT_SHOP_BUY_PERIODIC_TIME);
        var trade = call.Player.Trade;
        Refusal.Unless(ShopOffers.IsUnlocked(product, trade.buyCounts));
        if (product.EOutBreakType == ShopOutbreakType.None) return;
        // An outbreak product also needs the player's own offer record, and the exact end time is
        // already too late.
        Refusal.Unless(
            trade.outbreakProducts.Find(one => one.productId == product.Id) is { } offer && call.Now < ShopOffers.EndOf(offer, product),
            ServerErrorCode.NOT_SHOP_BUY_PERIODIC_TIME);
    }

    private void Pay()
    {
        var price = PriceOf();
        switch (product.EPaymentMethodType)
        {
            case ShopPaymentMethodType.Free or ShopPaymentMethodType.Advertisement: break; // These products cost nothing, but their number is limited.
            case ShopPaymentMethodType.Gem: call.Goods.PayGem(price); break;
            case ShopPaymentMethodType.Gold: call.Goods.PayGold(price); break;
            case ShopPaymentMethodType.Item: call.Goods.PayItem(product.PaymentId, price); break;
            case ShopPaymentMethodType.FriendshipPoint: call.Goods.PayFriendshipPoint(price); break;
            default: throw new Refusal(); // This server doesn't sell anything for money.
        }
    }

    private int PriceOf()
    {
        var total = ShopOffers.PriceOf(product, count);
        // A larger total doesn't fit the int price, so refuse it instead of charging a wrong
        // amount.
        return total <= int.MaxValue ? (int)total : throw new Refusal();
    }
}
