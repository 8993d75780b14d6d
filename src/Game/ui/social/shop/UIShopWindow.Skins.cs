/*
 * Shows the skins on sale. ShowSkins selects the products of the page that lead to a known skin,
 * and ShowSkin fills a cell with the skin's name and picture and the product's price.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIShopWindow
{
    public SceneObject skinProductGrid = null!;

    private readonly List<UIShopSkinProduct> skinProductSlots = [];

    private void ShowSkins()
    {
        // Products without a matching skin are left out here, which is why ShowSkin can do without
        // a null check.
        var products = dataStore.GetShopData().FindAll(row => IsOfPage(row) && SkinOf(row) != null);
        CreateCells(skinProductSlots, skinProductGrid, products.Count, cell => cell.onClickBuyBtn = OnClickBuyBtn);
        UIHelper.ShowSlots(skinProductSlots, products, ShowSkin);
    }

    /// <summary>
    /// RewardId identifies the hero, and RewardId2 the skin among that hero's skins.
    /// </summary>
    private ClientCharacterSkin? SkinOf(ClientShopData product) =>
        dataStore.GetCharacterSkinData(product.RewardId).Find(skin => skin.Id == product.RewardId2);

    private void ShowSkin(UIShopSkinProduct cell, ClientShopData product)
    {
        var skin = SkinOf(product)!;
        var canBuy = UIHelper.CanBuyProductCount(product, dataStore.GetShopBuyCount(product.Id));
        cell.productId = product.Id;
        cell.nameText.Text = GetText(skin.NameKey);
        cell.iconImage.Sprite = CodeHelper.GetSprite(skin.IllustrateAtlas, skin.IllustrateName);
        UIHelper.SetProductPriceInfo(dataStore, product, cell.priceImage, cell.priceText, buyCount: 1);
        cell.buyBtn.SetEnable(canBuy);
        if (canBuy) return;
        // Replaces the price of a skin that can't be bought any more, so it must come after
        // SetProductPriceInfo.
        cell.priceImage.Object.IsActive = false;
        cell.priceText.Text = GetText("Complete_Purchase");
    }
}
