/*
 * Lists the blocked players from the common data store, one slot for each, with their number
 * against the configured maximum. Refresh redraws everything from the store, so a released player
 * disappears only when the store has changed and Refresh runs again.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI.Window;

/// <summary>Shows the players whose chat messages are hidden.</summary>
public sealed class UIChatSettingWindow : UICommonWindowBase
{
    public SceneObject blockGrid = null!;
    public Label blockCountText = null!;
    public Label emptyText = null!;

    private readonly List<UIChatBlockSlot> chatBlockSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        var users = commonDataStore.GetChatBlockUsers();
        UIHelper.CreateSlot(nameof(UIChatBlockSlot), chatBlockSlots, blockGrid, 1, users.Count);
        UIHelper.ShowSlots(chatBlockSlots, users, ShowUser);
        emptyText.Object.IsActive = users.Count == 0;
        blockCountText.Text = $"{users.Count}/{commonDataStore.GetGameConfigInt("MaxChatBlockCount")}";
    }

    /// <summary>
    /// The slot reports its own blockId on a click, and the lambda passes it to the event handler,
    /// or does nothing if there is none.
    /// </summary>
    private void ShowUser(UIChatBlockSlot slot, ServerChatBlockUser user)
    {
        (slot.blockId, slot.onClickRelease) = (user.blockId, id => iUICommonEventHandler?.OnClick_ReleaseChatBlockUser(id));
        slot.nameText.Text = user.nickname;
        UIHelper.SetPortrait(slot.portraitImg, user.profilePortraitId, commonDataStore);
    }
}
