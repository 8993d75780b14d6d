/*
 * Lets the player pick one of several free items after a round, or buy items for battle gold. The
 * free offers are held by the open UIBattleItemSelectWindow, while the shop's offers are held by
 * battleData and outlive their window. Handlers that change offers or gold save the battle, so
 * that a resumed run continues from the same state.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Battle;

/// <summary>Handles the choice of equipment after some rounds, and the equipment shop.</summary>
public sealed partial class BattleMain
{
    public void OnClick_BattleItemSelectSlot(int itemId)
    {
        // Empties the offers before AddBattleItem, because adding an item raises
        // onAddedBattleItem, and OnAddedBattleItem saves the battle. If the window isn't open,
        // this line does nothing and the item is still added.
        ItemChoice?.selectedItems = [];
        battleData.AddBattleItem(itemId);
        Close<UIBattleItemSelectWindow>();
        WaitingWindow?.Refresh();
    }

    /// <summary>Replaces an offered item with another item of the same grade.</summary>
    public void OnClick_BattleItemChangeSlot(int itemGrade, int itemId)
    {
        if (ItemChoice is not { } window) return;
        var index = window.selectedItems.FindIndex(offer => offer.Id == itemId);
        // Leaves out all items on show, including the one being replaced. With offers 3, 5 and 8
        // in a grade that holds 3, 5, 8 and 9, only 9 can be drawn. If there is no other item, the
        // offer and its count stay as they are.
        var others = Data.GetBattleEquipmentGrade(itemGrade).FindAll(row => !window.selectedItems.Exists(offer => offer.Id == row.Id));
        if (index >= 0 && CodeHelper.RandomSelectList(others) is { } other)
        {
            window.selectedItems[index] = other;
            window.ChangeCount(index, -1);
            SaveBattleDataLocal();
        }

        window.Refresh();
    }

    public void OnClick_OpenEquipmentShop()
    {
        if (SceneType.IsNormalShopBtnEnabled() && Refuse(dataStore.CanOpenNormalShop(), "OnlyAfterFirstRound")) return;
        // Draws only while there are no offers, so closing and reopening the shop neither changes
        // the offers nor makes sold ones available again.
        if (battleData.ShopSelectedBattleItems.Count == 0) RefreshBattleItemShop();
        windowController.OpenWindowType<UIBattleItemShopWindow>(window => window.selectedItems = battleData.ShopSelectedBattleItems);
        SaveBattleDataLocal();
    }

    public void OnClick_RefreshBattleItemShop()
    {
        if (battleData.BattleGold < GameFixedConfig.BATTLE_ITEM_SHOP_REFRESH_COST) return;
        RefreshBattleItemShop();
        // The refresh replaces the list in battleData instead of changing it in place, so an open
        // window must be given the new one or it would keep showing the old offers.
        windowController.GetWindowType<UIBattleItemShopWindow>()?.selectedItems = battleData.ShopSelectedBattleItems;
        battleData.ChangeBattleGold(-GameFixedConfig.BATTLE_ITEM_SHOP_REFRESH_COST);
        SaveBattleDataLocal();
        windowController.RefreshWindow();
    }

    public void OnClick_BattleItemShopBuyBtn(int itemId)
    {
        // Does nothing if the offer is missing, already sold or too expensive. Otherwise the gold
        // is taken and the offer marked as sold before the item is added, so a save triggered by
        // the new item includes both.
        battleData.BuyShopBattleItem(itemId);
        windowController.RefreshWindow();
    }

    private UIBattleItemSelectWindow? ItemChoice => windowController.GetWindowType<UIBattleItemSelectWindow>();

    private void OpenSelectItemShop(int grade)
    {
        var items = Data.GetBattleEquipmentGrade(grade);
        // With too few items of this grade for a full choice, no window opens and the round gives
        // no item.
        if (items.Count < GameFixedConfig.MAX_BATTLE_SELECT_ITEM_COUNT) return;
        OpenItemChoice(CodeHelper.DrawItem(items, GameFixedConfig.MAX_BATTLE_SELECT_ITEM_COUNT, false));
        SaveBattleDataLocal();
    }

    private void OpenItemChoice(List<ClientBattleItem> offers) =>
        windowController.OpenWindowType<UIBattleItemSelectWindow>(window => window.selectedItems = offers);

    /// <summary>Chooses new random offers. Items of the lowest grade aren't offered.</summary>
    private void RefreshBattleItemShop()
    {
        var items = Data.GetBattleEquipmentGrade(0).FindAll(static row => row.Grade != 1);
        // Keeps the previous offers if there are too few items to fill the shop.
        if (items.Count < GameFixedConfig.MAX_BATTLE_ITEM_SHOP_ITEM_COUNT) return;
        battleData.SetBattleItemShopItems(CodeHelper.DrawItem(items, GameFixedConfig.MAX_BATTLE_ITEM_SHOP_ITEM_COUNT, false)
            .ConvertAll(static row => new ShopBattleItem { battleItem = row }));
    }
}
