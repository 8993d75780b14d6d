/*
 * Holds one reusable row of the friend lists. The window that owns it writes the player's id, name
 * and texts and the callbacks into it, then calls ShowButtons and SetReceived. A click runs the
 * matching OnClick method, which passes the stored id, and for requests the name as well, to its
 * callback. Rows are reused for other players, so these fields have to be written again each time.
 */
using Engine;
using Engine.UI;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a player in one of the friend lists, with the buttons that suit this list.</summary>
public sealed class UIFriendListSlot : Widget
{
    public Label nameText = null!;
    public Label greetingText = null!;
    public Image portraitImage = null!;
    public Label lastLoginText = null!;

    public Button deleteBtn = null!;
    public Button sendPointBtn = null!;
    public Button requestBtn = null!;
    public Label requestText = null!;
    public Button cancelBtn = null!;
    public Button acceptBtn = null!;
    public Button refuseBtn = null!;

    /// <summary>The mark that shows whether this friend has sent points today.</summary>
    public Image receivedImage = null!;
    public Label receivedText = null!;

    [SetByCode]
    public ulong friendId;

    [SetByCode]
    public string nickName = "";

    /// <summary>
    /// Callbacks are invoked only when they are set, so a click on a row that isn't connected yet
    /// does nothing.
    /// </summary>
    [SetByCode]
    public Action<ulong>? onClickDeleteFriend;

    [SetByCode]
    public Action<ulong>? onClickSendFriendPoint;

    [SetByCode]
    public Action<string, ulong>? onClickRequestFriend;

    [SetByCode]
    public Action<string, ulong>? onClickCancelRequestFriend;

    [SetByCode]
    public Action<ulong>? onClickAcceptFriend;

    [SetByCode]
    public Action<ulong>? onClickRefuseFriend;

    [SetByCode]
    public Action<ulong>? onClickGetAccountInfo;

    /// <summary>
    /// Switches each button on or off, because a reused row may still show those of another
    /// category. FriendRequests, for example, leaves only cancelBtn. This sets visibility only; the
    /// window decides whether a visible button is enabled.
    /// </summary>
    public void ShowButtons(FriendDisplayCategory category)
    {
        var isFriend = category == FriendDisplayCategory.FriendList;
        deleteBtn.Object.IsActive = sendPointBtn.Object.IsActive = isFriend;
        requestBtn.Object.IsActive = category is FriendDisplayCategory.RecommendedFriends or FriendDisplayCategory.FindFriend;
        cancelBtn.Object.IsActive = category == FriendDisplayCategory.FriendRequests;
        acceptBtn.Object.IsActive = refuseBtn.Object.IsActive = category == FriendDisplayCategory.ReceivedFriendRequests;
        receivedImage.Object.IsActive = isFriend;
    }

    /// <summary>
    /// The mark stays in place and turns grey when no points have come, so both states remain
    /// visible.
    /// </summary>
    public void SetReceived(bool isReceived)
    {
        receivedImage.SetGrayScale(!isReceived);
        receivedText.Text = GetText(isReceived ? "Received" : "NoReceived");
    }

    public void OnClick_Delete() => onClickDeleteFriend?.Invoke(friendId);

    public void OnClick_SendPoint() => onClickSendFriendPoint?.Invoke(friendId);

    public void OnClick_Request() => onClickRequestFriend?.Invoke(nickName, friendId);

    public void OnClick_CancelRequest() => onClickCancelRequestFriend?.Invoke(nickName, friendId);

    public void OnClick_Accept() => onClickAcceptFriend?.Invoke(friendId);

    public void OnClick_Refuse() => onClickRefuseFriend?.Invoke(friendId);

    public void OnClick_Player() => onClickGetAccountInfo?.Invoke(friendId);
}
