using Engine;
using Karvex.Misc;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Cards that the cellar offers after a fight. One of them can be taken.</summary>
public sealed class UIAlchemistBuffSelectWindow : UILobbyWindowBase
{
    public SceneObject slotGrid = null!;

    private readonly List<UIAlchemistBuffSelectSlot> slots = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        // It comes after a victory, which is tapped away anywhere: nobody takes a card unread.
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

    /// <summary>The back key does nothing: a player who wants none of them says so with the button.</summary>
    public override void OnBackKey() { }

    public void OnClick_Skip() => eventHandler.OnClick_SkipAlchemistBuffSelect();

    public void OnClick_Inventory() => eventHandler.OnClick_OpenAlchemistBuffCard();
}
