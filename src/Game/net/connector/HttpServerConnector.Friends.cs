/*
 * Loads the friend list, finds and removes friends, sends friendship points and changes the
 * greeting. Each call sends one request, and its result goes to the matching response handler.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetFriendList() =>
        Send("/lobby/community/getFriendList", new GetFriendListRequest(), GetFriendListResponseHandler.Instance);

    /// <summary>
    /// The types say FriendInfo where the path says getFriendData. The path is what the server
    /// sees, so renaming the method must not change it.
    /// </summary>
    public void GetFriendData() =>
        Send("/lobby/community/getFriendData", new GetFriendInfoRequest(), GetFriendInfoResponseHandler.Instance);

    public void GetRecommendedFriendList() =>
        Send("/lobby/community/getRecommendedFriendList",
            new GetRecommendedFriendListRequest(),
            GetRecommendedFriendListResponseHandler.Instance);

    public void FindFriend(string nickName) =>
        Send("/lobby/community/findFriend", new FindFriendRequest { nickName = nickName }, FindFriendResponseHandler.Instance);

    /// <summary>
    /// Both values are sent in each case: with isSendAll set, friendId still goes out as the caller
    /// passed it.
    /// </summary>
    public void SendFriendshipPoint(ulong friendId, bool isSendAll) =>
        Send("/lobby/community/sendFriendshipPoint",
            new SendFriendshipPointRequest { friendId = friendId, isSendAll = isSendAll },
            SendFriendshipPointResponseHandler.Instance);

    public void ChangeFriendGreeting(string greeting) =>
        Send("/lobby/community/changeGreeting",
            new ChangeFriendGreetingRequest { greeting = greeting },
            ChangeFriendGreetingResponseHandler.Instance);

    public void DeleteFriend(ulong friendId) =>
        Send("/lobby/community/deleteFriend",
            new DeleteFriendRequest { friendId = friendId },
            DeleteFriendResponseHandler.Instance);
}
