/*
 * Shows the products that pay out daily, one cell for each. The method without parameters creates
 * the cells, and its overload fills them. A product that is still running shows its remaining time
 * in place of the price.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIShopWindow
{
    public SceneObject dailyReceiveProductGrid = null!;

    private readonly List<UIShopDailyReceiveProduct> dailyReceiveProductSlots = [];

    private void ShowDailyReceive()
    {
        var products = GetProducts();
        CreateCells(dailyReceiveProductSlots, dailyReceiveProductGrid, products.Count, cell => cell.onClickBuyBtn = OnClickBuyBtn);
        UIHelper.ShowSlots(dailyReceiveProductSlots, products, ShowDailyReceive);
    }

    private void ShowDailyReceive(UIShopDailyReceiveProduct cell, ClientShopData product)
    {
        var bought = dataStore.GetShopBuyCount(product.Id);
        cell.productId = product.Id;
        cell.nameText.Text = GetText(product.NameKey);
        cell.descText.Text = GetText(product.DescKey);
        cell.packageImage.Sprite = CodeHelper.GetSprite("UI_PackageImage", product.Icon);
        cell.buyLimitText.Text = UIHelper.GetShopBuyLimitCount(product.EBuyLimitType, bought, product.BuyLimitCount);
        // The two rewards are separate rows of the shop data, told apart by ReceiveDaily.
        cell.SetRewards(PartOf(product, isDaily: 0), PartOf(product, isDaily: 1), eventHandler);
        UIHelper.SetProductPriceInfo(dataStore, product, cell.priceImage, cell.priceText, buyCount: 1);
        var running = dataStore.GetShopDailyProduct(product.Id);
        // The time until the current run expires. It is zero if the product isn't running.
        var wait = running == null ? TimeSpan.Zero : CodeHelper.ConvertUnixTimeStampToUTCTime(running.expireTime) - CodeHelper.UtcNow;
        // A running product can be bought again only after it has expired, whereas the purchase
        // limit decides for one that isn't running. With two days left, the button is disabled.
        cell.buyBtn.SetEnable(running == null ? UIHelper.CanBuyProductCount(product, bought) : wait <= TimeSpan.Zero);
        if (wait <= TimeSpan.Zero) return;
        // Has to follow SetProductPriceInfo, which would otherwise write the price over the
        // remaining time.
        cell.priceImage.Object.IsActive = false;
        cell.priceText.Text = UIHelper.GetRemainTime(wait);
    }

    /// <summary>
    /// Finds the first row that belongs to the product's package and has the given ReceiveDaily
    /// value. Returns null if there is none, and SetRewards then skips that icon.
    /// </summary>
    private UIRewardInfo? PartOf(ClientShopData product, int isDaily) =>
        dataStore.GetShopData().Find(row => row.PackageId == product.Id && row.ReceiveDaily == isDaily) is { } part
            ? UIHelper.GetUIRewardInfo(part.ERewardType, part.RewardId, part.RewardCount, dataStore)
            : null;
}
