/*
 * Fills the shop's product slots and answers the questions behind them: what a quantity costs, how
 * much of the currency the player holds, and whether the purchase limit or the funds allow buying.
 * A window first calls CreateGoodsProductsSlot, then RefreshShopNormalProduct, which passes each
 * product to ShowProduct. Prices, discounts and remaining purchases come from ShopOffers, while
 * holdings come from the data store through GetHeldFor. The purchase limit and the ability to pay
 * are separate checks: only the limit disables the buy button.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Server;
using Karvex.UI;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <summary>Shows the total price of <paramref name="buyCount"/> products, including the quantity discount.</summary>
    public static void SetProductPriceInfo(
        IUICommonDataStore dataStore, ClientShopData product, Image priceImage, Label priceText, int buyCount)
    {
        var method = product.EPaymentMethodType;
        // Advertisement and free products have no currency to draw, so the image is hidden and its
        // sprite is left as it was.
        priceImage.Object.IsActive = method is not (ShopPaymentMethodType.Advertisement or ShopPaymentMethodType.Free);
        if (priceImage.Object.IsActive) priceImage.Sprite = CodeHelper.GetSpriteShopPaymentMethod(method, product.PaymentId);
        // Cash shows the price alone, since the game holds no balance for it and GetHeldFor would
        // give 0. The other currencies pass the held amount along with the price.
        priceText.Text = method switch
        {
            ShopPaymentMethodType.Advertisement => GetText("ReceiveReward"),
            ShopPaymentMethodType.Free => GetText("Free"),
            ShopPaymentMethodType.Cash => CodeHelper.GetCommaDigit(GetPrice(product, buyCount)),
            _ => CodeHelper.GetPriceText(GetPrice(product, buyCount), GetHeldFor(product, dataStore)),
        };
    }

    /// <summary>Returns how much of the product's currency the player has.</summary>
    public static int GetHeldFor(ClientShopData product, IUICommonDataStore dataStore) => product.EPaymentMethodType switch
    {
        ShopPaymentMethodType.Gem => dataStore.GetAccount().GetTotalGem(),
        ShopPaymentMethodType.Gold => dataStore.GetAccount().GetTotalGold(),
        ShopPaymentMethodType.Item => dataStore.GetItemStackCount(product.PaymentId),
        ShopPaymentMethodType.FriendshipPoint => dataStore.GetAccount().friendshipPoint,
        ShopPaymentMethodType.SeasonPassPoint => dataStore.GetSeasonPassReward(SeasonPassType.Season)?.questPoint ?? 0,
        _ => 0,
    };

    /// <summary>Creates slots until the list has <paramref name="count"/> of them.</summary>
    public static void CreateGoodsProductsSlot(int count, List<UIShopGoodsProduct> slots, SceneObject grid, IUILobbyEventHandler eventHandler,
        string template = nameof(UIShopGoodsProduct))
    {
        // Remembered so that the handlers are assigned to the new slots only. With 3 slots and a
        // count of 5, the loop covers the last two; with a count of 3 or less it does nothing.
        // This relies on new slots being added at the end of the list.
        var before = slots.Count;
        CreateSlot(template, slots, grid, 1, count);
        foreach (var slot in slots.Skip(before))
        {
            slot.onClickBuyBtn = eventHandler.OnClick_BuyProductId;
            slot.onClickRateBtn = eventHandler.OnClick_RuneBoxRateBtn;
        }
    }

    public static void RefreshShopNormalProduct(List<ClientShopData> products, List<UIShopGoodsProduct> slots, IUICommonDataStore dataStore,
        IUICommonEventHandler eventHandler)
    {
        // Sorts the caller's own list, so its order changes for the caller too. Products with an
        // equal Order may come out in any order, because List.Sort is not stable.
        products.Sort((one, other) => one.Order.CompareTo(other.Order));
        ShowSlots(slots, products, (slot, product) => ShowProduct(slot, product, dataStore, eventHandler));
    }

    /// <summary>Returns the text of a purchase limit, or an empty string if the limit isn't shown.</summary>
    public static string GetShopBuyLimitCount(ShopBuyLimitType limitType, int buyCount, int limitCount) => limitType switch
    {
        ShopBuyLimitType.Daily or ShopBuyLimitType.Weekly or ShopBuyLimitType.Eternally => $"{GetText("CanBuy" + limitType)} {buyCount}/{limitCount}",
        _ => "",
    };

    /// <summary>
    /// Here buyCount is the number already bought, whereas in SetProductPriceInfo it is the
    /// quantity to price.
    /// </summary>
    public static bool CanBuyProductCount(ClientShopData product, int buyCount) => ShopOffers.CountLeft(product, buyCount) > 0;

    public static int GetSalePercent(ClientShopData product, int count) => ShopOffers.SalePercentOf(product, count);

    public static long GetPrice(ClientShopData product, int count) => ShopOffers.PriceOf(product, count);

    /// <summary>
    /// GetHeldFor returns 0 for payment methods without a balance, such as cash, so this is false
    /// for them whenever the price is above 0.
    /// </summary>
    public static bool CanPay(ClientShopData product, int count, IUICommonDataStore dataStore) =>
        GetHeldFor(product, dataStore) >= GetPrice(product, count);

    /// <summary>
    /// Returns how many products the player can afford, up to <paramref name="limit"/>. Returns 1 if the player can't afford
    /// any, so that there is a price to show.
    /// </summary>
    public static int GetMostToPay(ClientShopData product, int limit, IUICommonDataStore dataStore)
    {
        while (limit > 1 && !CanPay(product, limit, dataStore)) limit--;
        // Counting down finds the largest affordable quantity without assuming that the total is a
        // plain multiple, since discounts depend on quantity. If each costs 100 without discount
        // and the player holds 250, a limit of 5 fails at 500, 400 and 300 and ends at 2. The loop
        // never tests 1, so callers still need CanPay, and a limit of 0 is returned unchanged.
        return limit;
    }

    /// <summary>
    /// Sets both states of each visibility flag, because a refresh can give a slot a different
    /// product than before.
    /// </summary>
    private static void ShowProduct(UIShopGoodsProduct slot, ClientShopData product, IUICommonDataStore dataStore, IUICommonEventHandler eventHandler)
    {
        var bought = dataStore.GetShopBuyCount(product.Id);
        var canBuy = CanBuyProductCount(product, bought);
        var isBox = product.ERewardType is RewardType.RuneRandomBox or RewardType.ShopRandomBox or RewardType.AccessoryRandomBox;
        slot.productId = product.Id;
        slot.nameText.Text = GetText(GetIconInfoReward(product.ERewardType, product.RewardId, dataStore).nameKey);
        if (slot.contentsAlarm.alarmImage is { } alarm)
            alarm.Enabled = product.IsGift && dataStore.CheckContentsAlarmFreeProduct(product.Id);
        // Boxes offer the button for their rates in the place where other products show their
        // count.
        slot.rateBtn.Object.IsActive = isBox;
        slot.countText.Object.IsActive = !isBox;
        slot.countText.Text = "x" + CodeHelper.GetCommaDigit(product.RewardCount);
        SetProductPriceInfo(dataStore, product, slot.priceImage, slot.priceText, buyCount: 1);
        // A product can bring its own icon; otherwise the icon follows from its reward.
        slot.iconImage.Sprite = product.ApplyIcon == 1
            ? CodeHelper.GetSprite(product.IconAtlas, product.Icon)
            : GetSpriteReward(product.ERewardType, product.RewardId, dataStore);
        slot.buyLimitText.Text = GetShopBuyLimitCount(product.EBuyLimitType, bought, product.BuyLimitCount);
        slot.soldOut.IsActive = !canBuy;
        slot.saleDescText.Object.IsActive = ShopOffers.IsCheaperInBulk(product);
        // The table holds UTC times, but the player sees local dates, so the day can differ: 20:00
        // UTC appears as the next day at UTC+9.
        slot.sellPeriodText.Text = product.IsPeriodicSell == 1
            ? $"{product.SellStartDateUtcTime.ToLocalTime():yyyy.MM.dd} ~ {product.SellEndDateUtcTime.ToLocalTime():yyyy.MM.dd}"
            : "";
        slot.buyBtn.SetGold(product.EPaymentMethodType == ShopPaymentMethodType.Free);
        // Depends on the purchase limit alone, so the button stays enabled when the player lacks
        // the currency.
        slot.buyBtn.SetEnable(canBuy);
        // For boxes, show the missing currency when the button is pressed, because boxes are bought without a confirmation window.
        if (canBuy) slot.buyBtn.SetRefusal(eventHandler, isBox ? GetLack(product, dataStore) : "");
    }

    /// <summary>Returns the text key that names the missing currency, or an empty string if the player can pay.</summary>
    public static string GetLack(ClientShopData product, IUICommonDataStore dataStore) =>
        CanPay(product, 1, dataStore) ? "" : (product.EPaymentMethodType switch
        {
            ShopPaymentMethodType.Gem => ServerErrorCode.NOT_ENOUGH_GEM,
            ShopPaymentMethodType.Gold => ServerErrorCode.NOT_ENOUGH_GOLD,
            _ => ServerErrorCode.NOT_ENOUGH_ITEM_STACK_COUNT,
        }).ToString();
}
