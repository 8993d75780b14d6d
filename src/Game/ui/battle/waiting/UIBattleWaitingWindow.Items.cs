/*
 * Fills a fixed set of slots with one page of the run's items and turns clicks and drags on them
 * into calls to iuiBattleEventHandler. RefreshItems creates the slots on its first run and later
 * only refills them, so turning a page just changes battleItemPage and refreshes. A drag begins in
 * BeginItemDrag, which shows the shared dragItemSlot, and a drop finishes in EndItemDrag, which
 * hides it again.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the run's items, a page at a time. The player drags items to use them.</summary>
public sealed partial class UIBattleWaitingWindow
{
    private const int ItemsOnPage = GameFixedConfig.MAX_BATTLE_ITEM_INVENTORY_COUNT;

    public SceneObject itemSlotParent = null!;
    public Button itemPageNextBtn = null!;
    public Button itemPagePrevBtn = null!;
    public Label itemPageNumText = null!;
    public UIBattleItemDragSlot dragItemSlot = null!;

    private readonly List<UIBattleInventoryItemSlot> battleItemSlots = [];

    /// <summary>The page that is shown, counted from 0.</summary>
    private int battleItemPage;

    public void OnClick_ItemNextPageBtn() => ShowItemPage(battleItemPage + 1);

    public void OnClick_ItemPrevPageBtn() => ShowItemPage(battleItemPage - 1);

    /// <summary>Shows the first page that contains unused equipment.</summary>
    public void ShowFreeEquipment() =>
        ShowItemPage(battleDataStore.GetBattleItemAll().FindIndex(static item => item.IsFreeEquipment()) / ItemsOnPage);

    /// <summary>
    /// Does no range check; RefreshItemPages disables the page buttons at either end.
    /// ShowFreeEquipment passes 0 if nothing matches, because -1 divided by a page size above 1
    /// truncates to 0.
    /// </summary>
    private void ShowItemPage(int page)
    {
        battleItemPage = page;
        RefreshItems();
    }

    private void RefreshItems()
    {
        if (battleItemSlots.Count == 0) CreateItemSlots();
        var items = battleDataStore.GetBattleItemAll();
        for (var i = 0; i < battleItemSlots.Count; i++)
        {
            var slot = battleItemSlots[i];
            slot.Reset();
            // Past the last item this gives null, so the remaining slots of a short page stay as
            // Reset left them.
            if (items.ElementAtOrDefault(battleItemPage * ItemsOnPage + i) is { } item)
                slot.SetItem(item, commonDataStore.GetCharacterData(item.characterId));
        }

        RefreshItemPages(items.Count);
    }

    private void RefreshItemPages(int count)
    {
        itemPageNextBtn.SetEnable(ItemsOnPage * (battleItemPage + 1) < count);
        itemPagePrevBtn.SetEnable(battleItemPage > 0);
        // Rounds up, with one page for an empty list. If a page held 10 of 25 items, pages would
        // be 3. On battleItemPage 1, next is 2 and remaining is min(10, 25 - 20) = 5, shown as +5.
        // On the last page remaining is -5, which hides the label.
        var pages = Math.Max(0, count - 1) / ItemsOnPage + 1;
        var next = battleItemPage + 1 > pages ? 1 : battleItemPage + 1;
        var remaining = Math.Min(ItemsOnPage, count - ItemsOnPage * next);
        itemPageNumText.Text = $"+{remaining}";
        itemPageNumText.Object.IsActive = pages > 1 && remaining > 0;
    }

    private void CreateItemSlots()
    {
        UIHelper.CreateSlot(nameof(UIBattleInventoryItemSlot), battleItemSlots, itemSlotParent, 1, ItemsOnPage);
        foreach (var slot in battleItemSlots) HookDrag(slot);
    }

    /// <summary>
    /// Call this once per slot, because OnClick.Add would add a second click handler. The click
    /// handler reads the slot's ids when it runs, so it needs no new hook when the page changes.
    /// </summary>
    private void HookDrag(UIBattleInventoryItemSlot slot)
    {
        HookHover(slot);
        slot.iconBtn.OnClick.Add(() =>
        {
            if (slot.itemId != 0) iuiBattleEventHandler.OnClick_InventoryItemSlot(slot.itemUid, slot.Object.Position);
        });
        slot.onDrag = at => MoveToScreen(dragItemSlot.Object, at);
        slot.onDragBegin = BeginItemDrag;
        slot.onDragEnd = iuiBattleEventHandler.OnDragEndItemSlot;
        slot.onDragEndOverGroundSlot = (uid, cell) => EndItemDrag(() => iuiBattleEventHandler.OnItemDragEndOverGroundSlot(uid, cell));
        slot.onDragEndOverCharacterSlot = (uid, cell) => EndItemDrag(() => iuiBattleEventHandler.OnItemDragEndOverCharacterSlot(uid, cell));
        slot.onDragEndOverCharacterSellArea = uid => EndItemDrag(() => iuiBattleEventHandler.OnItemSlotDragEnd_CharacterSellArea(uid));
        slot.onDragEndOverNoSlot = () => EndItemDrag(null);
    }

    /// <summary>
    /// Starts dragging an item. For a summon ticket, shows the sell area, because such tickets are used by dropping them there.
    /// </summary>
    private void BeginItemDrag(int uid, Image picture)
    {
        // An item that isn't found, or has no itemData, gives null here and starts a plain drag.
        if (battleDataStore.GetBattleItem(uid)?.itemData?.EItemType == BattleItemType.SummonTicket)
        {
            characterSellArea.nameText.Text = GetText("DoSummon");
            characterSellArea.sellObj.IsActive = false;
            EnableSellArea(true, 0);
        }

        PlaySound(UISoundEffectType.Button_Normal);
        dragItemSlot.SetImage(picture);
        dragItemSlot.Object.IsActive = true;
        iuiBattleEventHandler.OnDragBegin_ItemSlot(uid);
    }

    /// <param name="report">Reports where the item was dropped. Null if it was dropped where it has no use.</param>
    private void EndItemDrag(Action? report)
    {
        if (report != null) PlaySound(UISoundEffectType.Button_Normal);
        // Report before Refresh, so that the window is redrawn with the state after the drop.
        report?.Invoke();
        Refresh();
        dragItemSlot.Object.IsActive = false;
    }
}
