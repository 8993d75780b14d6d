/*
 * Lists the battle items of the equipment type in a grid, reading them from commonDataStore again
 * on each Refresh.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Lists all equipment that the player can find in battles.</summary>
public sealed class UIBattleEquipmentListWindow : UIBattleWindowBase
{
    public SceneObject grid = null!;

    private readonly List<UIBattleEquipmentListSlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        // Filters by type alone, so equipment that the player hasn't found yet is listed too.
        var items = commonDataStore.GetBattleItemData().FindAll(static item => item.EItemType == BattleItemType.Equipment);
        UIHelper.CreateSlot(nameof(UIBattleEquipmentListSlot), slots, grid, 1, items.Count);
        UIHelper.ShowSlots(slots, items,
            (slot, item) => UIHelper.ShowBattleItem(item, commonDataStore, slot.itemIcon, slot.nameText, slot.descText));
    }
}
