/*
 * Lists the open offers and keeps the list up to date. Refresh reads the offers, creates a slot
 * for each and lets ShowOffer fill it. When the time of an offer runs out, its slot calls Refresh,
 * which reads the list again.
 */
using Engine;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows all timed offers that are still open, the oldest first.</summary>
public sealed class UIShopOutbreakProductListWindow : UILobbyWindowBase
{
    public SceneObject productGrid = null!;

    /// <summary>The message that replaces the list if there are no offers.</summary>
    public SceneObject emptyObj = null!;

    private readonly List<UIShopOutbreakProductListSlot> productSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        var offers = UIHelper.GetProgressOutBreakProducts(dataStore).OrderBy(offer => offer.outbreakTime).ToList();
        emptyObj.IsActive = offers.Count == 0;
        UIHelper.CreateSlot(nameof(UIShopOutbreakProductListSlot), productSlots, productGrid, 1, offers.Count);
        UIHelper.ShowSlots(productSlots, offers, ShowOffer);
    }

    /// <summary>
    /// Called by the slots with the ID of their product. The purchase itself is left to the event
    /// handler.
    /// </summary>
    public void OnClickBuyBtn(int productId) => eventHandler.OnClick_BuyProductId(productId);

    private void ShowOffer(UIShopOutbreakProductListSlot slot, ServerShopOutbreakProduct offer)
    {
        // Relies on the shop data having a product for each open offer.
        var product = dataStore.GetShopData(offer.productId)!;
        slot.productId = product.Id;
        slot.nameText.Text = GetText(product.NameKey);
        slot.illustrateImage.Sprite = CodeHelper.GetSprite(product.IconAtlas, product.Icon);
        UIHelper.SetProductPriceInfo(dataStore, product, slot.priceImage, slot.priceText, buyCount: 1);
        slot.SetReward(UIHelper.GetShopProductRewardInfo(product, dataStore), eventHandler);
        // The end time isn't stored in the slot's data but calculated from the offer and its
        // product.
        slot.SetEndTime(ShopOffers.EndOf(offer, product));
        (slot.onClickBuyBtn, slot.onEndTime) = (OnClickBuyBtn, Refresh);
    }
}
