using Engine;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Lets the player choose one of three items. Opens after certain rounds.</summary>
public sealed partial class UIBattleItemSelectWindow : UIBattleShopBaseWindow
{
    public SceneObject slotGrid = null!;

    [SetByCode]
    public List<ClientBattleItem> selectedItems = [];

    /// <summary>The grade of all offered items.</summary>
    [SetByCode]
    public int itemGrade;

    private readonly List<UIBattleItemSelectSlot> slots = [];

    /// <summary>The number of times that each offer can still be replaced.</summary>
    private List<int> refreshCounts = [];

    public override void OpenWindow()
    {
        refreshCounts = [1, 1, 1];
        base.OpenWindow();
        // Close the window if there are no items, because choosing an item would be the only way to close it.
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

    /// <summary>The indices of the offers that can't be replaced any more.</summary>
    public List<int> ChangedItems => [.. Enumerable.Range(0, refreshCounts.Count).Where(index => refreshCounts[index] <= 0)];

    /// <summary>Adds <paramref name="count"/> to the number of times that an offer can be replaced.</summary>
    public void ChangeCount(int index, int count)
    {
        if (index >= 0 && index < refreshCounts.Count) refreshCounts[index] += count;
    }

    public void OnClick_HelpBtn() => iuiBattleEventHandler.OnClick_ItemShopHelpBtn();
}
