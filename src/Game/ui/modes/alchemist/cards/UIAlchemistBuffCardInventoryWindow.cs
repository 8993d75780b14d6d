/*
 * Asks for as many slots as the game config allows cards, and fills each from the card whose order
 * equals the slot's index, or shows the empty text if there is none.
 */
using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the buff cards that the player has taken in the alchemist's dungeon. Each card has a fixed slot.</summary>
public sealed class UIAlchemistBuffCardInventoryWindow : UILobbyWindowBase
{
    public SceneObject slotGrid = null!;

    private readonly List<UIAlchemistBuffCardInventorySlot> slots = [];

    public override void Refresh()
    {
        base.Refresh();
        var size = dataStore.GetGameConfigInt("AlchemistDungeonBuffMaxInventoryCount");
        UIHelper.CreateSlot(nameof(UIAlchemistBuffCardInventorySlot), slots, slotGrid, 1, size);
        for (var i = 0; i < slots.Count; i++) ShowPlace(slots[i], i);
    }

    private void ShowPlace(UIAlchemistBuffCardInventorySlot slot, int place)
    {
        // Searches by order, not by list position, so gaps stay visible: with cards of order 0 and
        // 2, slot 1 is empty.
        var card = dataStore.GetAlchemistDungeonBuffs().Find(one => one.order == place);
        slot.inner.IsActive = card != null;
        slot.noCardDesc.IsActive = card == null;
        // An empty slot keeps its former face and ids, but they are overwritten when a card is
        // placed there.
        if (card == null) return;
        slot.SetFace(card.buffId, dataStore);
        (slot.order, slot.buffId) = (place, card.buffId);
        slot.onClickDelete = eventHandler.OnClick_DeleteAlchemistDungeonBuff;
    }
}
