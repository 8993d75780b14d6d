using Engine;
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the items that the player has just found in a round. The items already belong to the player.</summary>
public sealed partial class UIBattleItemGetResultWindow : UIBattleWindowBase
{
    public SceneObject slotGrid = null!;
    public VisualEffect foundSound = null!;

    [SetByCode]
    public List<ClientBattleItem> selectedItems = [];

    private readonly List<UIBattleItemGetResultSlot> slots = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        foundSound.PlaySound();
    }

    public override void Refresh()
    {
        base.Refresh();
        UIHelper.CreateSlot(nameof(UIBattleItemGetResultSlot), slots, slotGrid, 1, selectedItems.Count);
        UIHelper.ShowSlots(slots, selectedItems,
            (slot, item) => UIHelper.ShowBattleItem(item, commonDataStore, slot.itemIcon, slot.nameText, slot.descText));
    }
}
