using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>One of three items is the reward of some rounds.</summary>
public sealed partial class UIBattleItemSelectWindow : UIBattleShopBaseWindow
{
    public SceneObject slotGrid = null!;

    [SetByCode]
    public List<ClientBattleItem> selectedItems = [];

    /// <summary>All offers have the same.</summary>
    [SetByCode]
    public int itemGrade;

    private readonly List<UIBattleItemSelectSlot> slots = [];

    /// <summary>How often each offer can still be changed for another.</summary>
    private List<int> refreshCounts = [];

    public override void OpenWindow()
    {
        refreshCounts = [1, 1, 1];
        base.OpenWindow();
        // It waits for a choice.
        if (selectedItems.Count == 0)
        {
            BackWindow();
            return;
        }

        tween.JumpTo(0);
        StepAside(false);
        TweenExit();
    }

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateSlot(nameof(UIBattleItemSelectSlot), slots, slotGrid, 1, selectedItems.Count);
        UIHelper.ShowSlots(slots, selectedItems, (slot, item) =>
        {
            (slot.itemId, itemGrade) = (item.Id, item.Grade);
            slot.onClickSlot = iuiBattleEventHandler.OnClick_BattleItemSelectSlot;
            slot.onClickChange = itemId => iuiBattleEventHandler.OnClick_BattleItemChangeSlot(itemGrade, itemId);
            UIHelper.ShowBattleItem(item, commonDataStore, slot.itemIcon, slot.nameText, slot.descText);
        });
        foreach (var (slot, count) in slots.Zip(refreshCounts))
        {
            slot.refreshCountText.Text = count.ToString();
            slot.changeBtn.SetRefusal(iuiBattleEventHandler, count > 0 ? "" : "OfferChangedOnce");
        }
    }

    /// <summary>Places of the offers that cannot be changed any more.</summary>
    public List<int> ChangedItems => [.. Enumerable.Range(0, refreshCounts.Count).Where(index => refreshCounts[index] <= 0)];

    /// <summary>An offer has been changed for another.</summary>
    public void ChangeCount(int index, int count)
    {
        if (index >= 0 && index < refreshCounts.Count) refreshCounts[index] += count;
    }

    public void OnClick_HelpBtn() => iuiBattleEventHandler.OnClick_ItemShopHelpBtn();
}
