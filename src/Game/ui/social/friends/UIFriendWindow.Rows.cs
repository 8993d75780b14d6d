/*
 * Builds the player rows for the chosen category. RefreshRows filters the stored list, makes
 * enough slots and lets ShowPlayer fill each one, which connects the callbacks and then sets
 * texts, buttons and daily point state. The rows depend on several lists in the data store, not
 * just the one shown, so those must be loaded for the button states to be right.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed partial class UIFriendWindow
{
    public SceneObject listGrid = null!;
    public Label emptyText = null!;

    private readonly List<UIFriendListSlot> listSlots = [];

    private void RefreshRows()
    {
        // Leave out the player's own account, which a search can also find.
        var players = dataStore.GetFriends(selectedDisplayCategory).FindAll(one => one.id != dataStore.GetAccount().id);
        UIHelper.CreateSlot(nameof(UIFriendListSlot), listSlots, listGrid, 1, players.Count);
        UIHelper.ShowSlots(listSlots, players, ShowPlayer);
        // Counts after the filter, so a search that finds only the player's own account shows the
        // empty text.
        emptyText.Object.IsActive = players.Count == 0;
    }

    private void Connect(UIFriendListSlot slot)
    {
        slot.onClickDeleteFriend = eventHandler.OnClick_DeleteFriend;
        // False sends to this one friend; the button for all friends passes id 0 and true instead.
        slot.onClickSendFriendPoint = id => eventHandler.OnClick_SendFriendshipPoint(id, false);
        slot.onClickRequestFriend = eventHandler.OnClick_RequestFriend;
        slot.onClickCancelRequestFriend = eventHandler.OnClick_CancelRequestFriend;
        slot.onClickAcceptFriend = eventHandler.OnClick_AcceptFriend;
        slot.onClickRefuseFriend = eventHandler.OnClick_RefuseFriend;
        slot.onClickGetAccountInfo = eventHandler.OnClick_GetOtherAccountInfo;
    }

    private void ShowPlayer(UIFriendListSlot slot, ServerFriendInfo player)
    {
        Connect(slot);
        (slot.friendId, slot.nickName) = (player.id, player.nickName);
        slot.nameText.Text = player.nickName;
        slot.greetingText.Text = player.greeting;
        slot.lastLoginText.Text = UIHelper.GetLastLoginText(player.lastLoginTime);
        UIHelper.SetPortrait(slot.portraitImage, player.profilePortraitId, dataStore);
        slot.ShowButtons(selectedDisplayCategory);
        // CheckNextDailyInitTime is true once a new day has begun since the given time, which
        // makes sending possible again.
        slot.sendPointBtn.SetEnable(CodeHelper.CheckNextDailyInitTime(player.sendFriendshipPointTime));
        ShowRequest(slot, player.id);
        // The points from the other side are recorded in that player's own entry, so a separate
        // list is searched. No entry counts as not received, and so does a time before the current
        // day.
        var fromThem = dataStore.GetFriendMeInOtherList().Find(one => one.id == player.id);
        slot.SetReceived(fromThem != null && !CodeHelper.CheckNextDailyInitTime(fromThem.sendFriendshipPointTime));
    }

    /// <summary>Disables the request button for friends and for players who have already been asked.</summary>
    private void ShowRequest(UIFriendListSlot slot, ulong id)
    {
        var isRequested = dataStore.GetFriends(FriendDisplayCategory.FriendRequests).Exists(one => one.id == id);
        var isFriend = dataStore.GetFriends(FriendDisplayCategory.FriendList).Exists(one => one.id == id);
        slot.requestBtn.SetEnable(!isRequested && !isFriend);
        // A pending request takes precedence over friendship in the text, though either one
        // disables the button.
        slot.requestText.Text = GetText(isRequested ? "AlreadyRequestedFriend" : isFriend ? "Friend" : "RequestFriend");
    }
}
