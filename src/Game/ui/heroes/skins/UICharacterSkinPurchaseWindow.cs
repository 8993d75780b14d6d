/*
 * Offers one skin of a hero for sale, chosen by characterId and skinId. Refresh looks up the shop
 * product and shows its price, then shows the skin's looks from its own table row. ShowPrice
 * stores the product's id, which OnClick_Buy sends to the event handler before the window closes.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>The window for buying a hero's skin.</summary>
public sealed class UICharacterSkinPurchaseWindow : UILobbyWindowBase
{
    public Image skinImage = null!;
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;
    public Image priceImage = null!;
    public Label priceText = null!;
    public Button buyBtn = null!;

    [SetByCode]
    public int characterId;

    [SetByCode]
    public int skinId;

    private int productId;

    public override void Refresh()
    {
        base.Refresh();
        // Comes before the check below, so that the price and the button are updated even if the
        // skin's row is missing.
        ShowPrice(dataStore.GetCharacterSkinProductData(characterId, skinId));
        if (dataStore.GetCharacterSkinData(characterId).Find(row => row.Id == skinId) is not { } skin) return;
        nameText.Text = GetText(skin.NameKey);
        skinImage.Sprite = CodeHelper.GetSprite(skin.IllustrateAtlas, skin.IllustrateName);
        spineLoader.LoadSpine(skin.SpineName, "idle");
        spineLoader.EnableSpine(true);
    }

    public void OnClick_Buy()
    {
        eventHandler.OnClick_BuySkinBtn(productId);
        BackWindow();
    }

    public void OnClick_Cancel() => BackWindow();

    /// <summary>Shows the price of the skin. If the skin isn't for sale, clears the price of the previous skin.</summary>
    private void ShowPrice(ClientShopData? product)
    {
        productId = product?.Id ?? 0;
        priceImage.Object.IsActive = false;
        priceText.Text = "";
        // The short-circuit keeps CanPay from getting a null product. The button is enabled only
        // if the player can pay for one purchase.
        buyBtn.SetEnable(product != null && UIHelper.CanPay(product, 1, dataStore));
        ShowGoodsDisplay(product == null ? [] : [UIHelper.GetGoodsInfo(product, dataStore)]);
        if (product != null) UIHelper.SetProductPriceInfo(dataStore, product, priceImage, priceText, buyCount: 1);
    }
}
