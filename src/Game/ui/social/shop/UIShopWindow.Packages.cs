/*
 * Shows the packages that IsOnOffer lets through. ShowPackages filters the products, creates the
 * cells and has ShowPackage fill each one. Clicks on the cells go to OnClickBuyBtn.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIShopWindow
{
    public SceneObject packageProductGrid = null!;

    private readonly List<UIShopPackageProduct> packageProductSlots = [];

    private void ShowPackages()
    {
        // A package with a lifetime limit leaves the list when it is sold out. With any other
        // limit type it stays, and ShowPackage marks it as sold out.
        var products = GetProducts().FindAll(IsOnOffer);
        CreateCells(packageProductSlots, packageProductGrid, products.Count, cell => cell.onClickBuyBtn = OnClickBuyBtn);
        UIHelper.ShowSlots(packageProductSlots, products, ShowPackage);
    }

    /// <summary>Whether the package is shown. Some packages require the purchase of another one, or disappear when they are sold out.</summary>
    private bool IsOnOffer(ClientShopData product) =>
        product.IsShow == 1
        && ShopOffers.IsUnlocked(product, dataStore.GetShopBuyCountData())
        && (product.EBuyLimitType != ShopBuyLimitType.Eternally || UIHelper.CanBuyProductCount(product, dataStore.GetShopBuyCount(product.Id)));

    private void ShowPackage(UIShopPackageProduct cell, ClientShopData product)
    {
        var bought = dataStore.GetShopBuyCount(product.Id);
        // Decides both the button and the sold-out mark, so exactly one of them is active.
        var canBuy = UIHelper.CanBuyProductCount(product, bought);
        cell.productId = product.Id;
        cell.nameText.Text = GetText(product.NameKey);
        cell.iconImage.Sprite = CodeHelper.GetSprite(product.IconAtlas, product.Icon);
        cell.SetRewards(UIHelper.GetShopProductPackageRewardInfos(dataStore, product.Id), eventHandler);
        UIHelper.SetProductPriceInfo(dataStore, product, cell.priceImage, cell.priceText, buyCount: 1);
        cell.buyLimitText.Text = UIHelper.GetShopBuyLimitCount(product.EBuyLimitType, bought, product.BuyLimitCount);
        cell.buyBtn.SetEnable(canBuy);
        cell.soldOut.IsActive = !canBuy;
        cell.periodObj.IsActive = product.IsPeriodicSell == 1;
        // The period is stored in UTC and shown in the time zone of the device. The text is set in
        // any case, but it is only visible if periodObj is active.
        cell.periodText.Text =
            $"{product.SellStartDateUtcTime.ToLocalTime():yyyy.MM.dd.HH:mm} ~ {product.SellEndDateUtcTime.ToLocalTime():yyyy.MM.dd.HH:mm}";
    }
}
