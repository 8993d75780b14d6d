/*
 * Fills a shop window according to displayCategory, which decides the title, background,
 * currencies and products. Refresh reads all of this from the data store again on each call and
 * keeps only the product slots for reuse. ReloadData doesn't draw anything itself but hands over
 * to the event handler's method for the same shop.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>A separate shop with its own currencies: the event shop or the alchemist's shop.</summary>
public sealed class UICategoryShopWindow : UILobbyWindowBase
{
    public SceneObject goodsProductGrid = null!;
    public Image bgImage = null!;
    public Label nameText = null!;
    public Label periodText = null!;

    /// <summary>The period of the event. Hidden in the alchemist's shop.</summary>
    public SceneObject eventDescObj = null!;

    /// <summary>
    /// Must be Event or Alchemist. Refresh treats each value but Event as the alchemist's shop,
    /// whereas ReloadData treats each value but Alchemist as the event shop.
    /// </summary>
    [SetByCode]
    public ShopDisplayCategory displayCategory = ShopDisplayCategory.Event;

    private readonly List<UIShopGoodsProduct> goodsProductSlots = [];

    private bool IsEvent => displayCategory == ShopDisplayCategory.Event;

    public override void ReloadData()
    {
        if (displayCategory == ShopDisplayCategory.Alchemist) eventHandler.OnClick_AlchemistShopBtn();
        else eventHandler.OnClick_EventShopBtn();
    }

    public override void Refresh()
    {
        base.Refresh();
        nameText.Text = GetText(IsEvent ? "EventShop" : "AlchemistLaboratory");
        bgImage.Sprite = IsEvent
            ? CodeHelper.GetSprite("BG_Shop_Event", "BG_Shop_Event_2")
            : CodeHelper.GetSprite("BG_Lobby_Shop", "BG_Shop_alchemist_dungeon");
        ShowGoodsDisplay([.. GetPayments().Select(item => UIHelper.GetGoodsInfo(item, dataStore))]);
        ShowPeriod();
        ShowProducts();
    }

    private IEnumerable<ClientItemData> GetPayments()
    {
        // The alchemist's shop has at most two currencies, the first item of each material type. A
        // type without items adds nothing.
        if (!IsEvent)
            return dataStore.GetItemDataItemsType(ItemType.AlchemistMaterial).Take(1)
                .Concat(dataStore.GetItemDataItemsType(ItemType.AdvancedAlchemistMaterial).Take(1));
        // While an event is running, only its own item counts as currency. Without one, the filter
        // lets all event items through.
        var running = dataStore.GetProgressEventData(GameEventType.StageItemDrop);
        return dataStore.GetItemDataItemsType(ItemType.EventItem).Where(item => running == null || item.Id == running.ItemId);
    }

    private void ShowPeriod()
    {
        // A null period hides the panel, and this is always the case in the alchemist's shop.
        var period = IsEvent ? dataStore.GetEventData(GameEventType.StageItemDrop) : null;
        eventDescObj.IsActive = period != null;
        if (period != null) periodText.Text = UIHelper.GetPeriodText(period);
    }

    private void ShowProducts()
    {
        var products = dataStore.GetShopData().FindAll(
            row => row.EDisplayDisplayCategory == displayCategory && ShopOffers.IsInSeason(row, CodeHelper.UtcNow));
        // The slots must exist before the next call can fill them with products.
        UIHelper.CreateGoodsProductsSlot(products.Count, goodsProductSlots, goodsProductGrid, eventHandler);
        UIHelper.RefreshShopNormalProduct(products, goodsProductSlots, dataStore, eventHandler);
    }
}
