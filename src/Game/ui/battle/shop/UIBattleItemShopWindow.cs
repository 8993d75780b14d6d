/*
 * Draws the item shop from selectedItems and the battle gold. Refresh writes the gold and the
 * refresh cost, then gives each offer a slot with its item id and click callback. Clicks are only
 * forwarded to iuiBattleEventHandler, so a change to the gold or the offers shows up here at the
 * next Refresh.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>The shop that sells equipment for battle gold.</summary>
public sealed partial class UIBattleItemShopWindow : UIBattleWindowBase
{
    public SceneObject slotGrid = null!;
    public Label refreshCostText = null!;
    public Button refreshBtn = null!;
    public Label goldText = null!;

    [SetByCode]
    public List<ShopBattleItem> selectedItems = [];

    private readonly List<UIBattleItemShopSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var gold = battleDataStore.GetBattleGold();
        goldText.Text = gold.ToString();
        refreshCostText.Text = GameFixedConfig.BATTLE_ITEM_SHOP_REFRESH_COST.ToString();
        // Gold that exactly equals the cost is enough.
        refreshBtn.SetEnable(gold >= GameFixedConfig.BATTLE_ITEM_SHOP_REFRESH_COST);
        UIHelper.CreateSlot(nameof(UIBattleItemShopSlot), slots, slotGrid, 1, selectedItems.Count);
        UIHelper.ShowSlots(slots, selectedItems, (slot, offer) =>
        {
            (slot.itemId, slot.onClickBuyBtn) = (offer.battleItem.Id, iuiBattleEventHandler.OnClick_BattleItemShopBuyBtn);
            UIHelper.ShowBattleItem(offer.battleItem, commonDataStore, slot.itemIcon, slot.nameText, slot.descText);
            slot.costText.Text = offer.battleItem.Price.ToString();
            // A sold offer stays disabled however much gold there is, and the mark set below shows
            // why.
            slot.buyBtn.SetEnable(gold >= offer.battleItem.Price && !offer.sold);
            slot.soldObj.IsActive = offer.sold;
        });
    }

    public void OnClick_Refresh() => iuiBattleEventHandler.OnClick_RefreshBattleItemShop();
}
