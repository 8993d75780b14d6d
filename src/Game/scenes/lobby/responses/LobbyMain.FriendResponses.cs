using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetFriendInfo(GetFriendInfoResponse answer) => windowController.OpenWindowType<UIFriendWindow>();

    public void OnGetFriendList(GetFriendListResponse answer)
    {
        State.SetFriends(answer.friends);
        State.SetMeInOthersList(answer.meInOthersFriendList);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnGetRecommendedFriendList(GetRecommendedFriendListResponse answer)
    {
        State.SetRecommendedFriendList(answer.recommendedFriends);
        State.SetFriendRequestList(answer.friendRequests);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnGetFriendRequestList(GetFriendRequestListResponse answer)
    {
        State.SetFriendRequestList(answer.friends);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnGetReceivedFriendRequestList(GetReceivedFriendRequestListResponse answer)
    {
        State.SetReceivedFriendRequestList(answer.friends);
        windowController.RefreshContentsAlarm<UILobbyMainWindow>();
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnFindFriend(FindFriendResponse answer)
    {
        State.SetFoundFriendList(answer.foundFriends);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnRequestFriend(RequestFriendResponse answer)
    {
        State.SetFriendRequestList(answer.friendRequests);
        Toast("RequestedFriendDesc");
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnAcceptFriend(AcceptFriendResponse answer)
    {
        State.AddToFriendsList(answer.friendId);
        State.RemoveFromReceivedFriendRequestList(answer.friendId);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnRefuseFriend(RefuseFriendResponse answer)
    {
        State.RemoveFromReceivedFriendRequestList(answer.friendId);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnCancelRequestFriend(CancelRequestFriendResponse answer)
    {
        State.RemoveFromFriendRequestList(answer.friendId);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnDeleteFriend(DeleteFriendResponse answer)
    {
        State.RemoveFromFriendList(answer.friendId);
        State.RemoveFromMeInOthersList(answer.friendId);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnSendFriendshipPoint(SendFriendshipPointResponse answer)
    {
        State.UpdateFriendSendFriendshipPointTime(answer.sendFriendshipInfos);
        windowController.RefreshWindow<UIFriendWindow>();
    }

    public void OnChangeFriendGreeting(ChangeFriendGreetingResponse answer)
    {
        State.SetFriendGreetingText(answer.greeting);
        Toast("GreetingChanged");
        windowController.GetWindowType<UIFriendWindow>()?.FillInput();
        windowController.RefreshWindow<UIFriendWindow>();
    }
}
