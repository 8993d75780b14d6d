/*
 * Keeps the client's friend data in step with the server. State holds separate lists for friends,
 * players who list this player as a friend, sent requests, received requests, recommendations and
 * search results. A callback replaces a list or edits it by friend id, then refreshes the one
 * friend window that shows them. OnGetFriendInfo is the callback that opens this window; the
 * others leave opening to it.
 */
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    /// <summary>
    /// Nothing from the response is stored here; the lists reach the window through the other
    /// callbacks.
    /// </summary>
    public void OnGetFriendInfo(GetFriendInfoResponse response) => windowController.OpenWindowType<UIFriendWindow>();

    public void OnGetFriendList(GetFriendListResponse response)
    {
        State.SetFriends(response.friends);
        State.SetMeInOthersList(response.meInOthersFriendList);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnGetRecommendedFriendList(GetRecommendedFriendListResponse response)
    {
        State.SetRecommendedFriendList(response.recommendedFriends);
        // Sent requests are stored together with the recommendations, so the window can tell who
        // has already been asked.
        State.SetFriendRequestList(response.friendRequests);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnGetFriendRequestList(GetFriendRequestListResponse response)
    {
        State.SetFriendRequestList(response.friends);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnGetReceivedFriendRequestList(GetReceivedFriendRequestListResponse response)
    {
        State.SetReceivedFriendRequestList(response.friends);
        // Received requests also affect the alarm marks in the main lobby window, so that window
        // is updated even if the friend window is closed.
        windowController.RefreshContentsAlarm<UILobbyMainWindow>();
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnFindFriend(FindFriendResponse response)
    {
        State.SetFoundFriendList(response.foundFriends);
        // An empty result is still stored and shown, so matches from an earlier search don't stay
        // on screen beside the message.
        if (response.foundFriends.Count == 0) Toast("NothingFound");
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnRequestFriend(RequestFriendResponse response)
    {
        State.SetFriendRequestList(response.friendRequests);
        Toast("RequestedFriendDesc");
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnAcceptFriend(AcceptFriendResponse response)
    {
        State.AddToFriendsList(response.friendId);
        // Accepting moves the player from one list to the other. Without this step the same id
        // would appear both as a friend and as an open request.
        State.RemoveFromReceivedFriendRequestList(response.friendId);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnRefuseFriend(RefuseFriendResponse response)
    {
        State.RemoveFromReceivedFriendRequestList(response.friendId);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnCancelRequestFriend(CancelRequestFriendResponse response)
    {
        State.RemoveFromFriendRequestList(response.friendId);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnDeleteFriend(DeleteFriendResponse response)
    {
        State.RemoveFromFriendList(response.friendId);
        // The friendship ends on both sides, so the id also has to leave the list of players who
        // have this player as a friend.
        State.RemoveFromMeInOthersList(response.friendId);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnSendFriendshipPoint(SendFriendshipPointResponse response)
    {
        State.UpdateFriendSendFriendshipPointTime(response.sendFriendshipInfos);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnChangeFriendGreeting(ChangeFriendGreetingResponse response)
    {
        State.SetFriendGreetingText(response.greeting);
        Toast("GreetingChanged");
        // The greeting must be in State before the input field is filled again. If the window
        // doesn't exist, this step is skipped.
        windowController.GetWindowType<UIFriendWindow>()?.FillInput();
        windowController.RefreshWindow<UIFriendWindow>();
    }
}
