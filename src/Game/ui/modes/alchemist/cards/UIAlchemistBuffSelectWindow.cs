using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the buff cards that the alchemist's dungeon offers after a victory. The player can take one of them.</summary>
public sealed class UIAlchemistBuffSelectWindow : UILobbyWindowBase
{
    public SceneObject slotGrid = null!;

    private readonly List<UIAlchemistBuffSelectSlot> slots = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        // The player may still be tapping to dismiss the fight's result. Ignore these taps, because the choice of a card can't be undone.
        AwaitPause(isForGood: true);
    }

    public override void Refresh()
    {
        base.Refresh();
        var offered = dataStore.GetAlchemistDungeonDrawnBuffs();
        UIHelper.CreateSlot(nameof(UIAlchemistBuffSelectSlot), slots, slotGrid, 1, offered.Count);
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Object.IsActive = i < offered.Count;
            if (i >= offered.Count) continue;
            slots[i].SetFace(offered[i].buffId, dataStore);
            (slots[i].order, slots[i].buffId) = (i, offered[i].buffId);
            slots[i].onClickSlot = eventHandler.OnClick_AlchemistDungeonBuff;
        }
    }

    /// <summary>Ignores the back key, because the player must take a card or press the skip button.</summary>
    public override void OnBackKey() { }

    public void OnClick_Skip() => eventHandler.OnClick_SkipAlchemistBuffSelect();

    public void OnClick_Inventory() => eventHandler.OnClick_OpenAlchemistBuffCard();
}
