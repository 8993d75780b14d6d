/*
 * Sends, lists and answers friend requests. The player can request or cancel on one side, and
 * accept or refuse on the other; these calls all name the other player by friendId.
 */
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    public void GetFriendRequestList() =>
        Send("/lobby/community/getFriendRequestList",
            new GetFriendRequestListRequest(),
            GetFriendRequestListResponseHandler.Instance);

    /// <summary>
    /// A separate list with its own path and handler, so loading one list doesn't load the other.
    /// </summary>
    public void GetReceivedFriendRequestList() =>
        Send("/lobby/community/getReceivedFriendRequestList",
            new GetReceivedFriendRequestListRequest(),
            GetReceivedFriendRequestListResponseHandler.Instance);

    public void RequestFriend(string friendName, ulong friendId) =>
        Send("/lobby/community/requestFriend",
            new RequestFriendRequest { friendId = friendId, friendName = friendName },
            RequestFriendResponseHandler.Instance);

    /// <summary>
    /// The request type has the same name as this method. After new, C# looks up only types, so
    /// this creates the request and doesn't call the method again. The same holds for
    /// RefuseFriendRequest.
    /// </summary>
    public void AcceptFriendRequest(ulong friendId) =>
        Send("/lobby/community/acceptFriendRequest",
            new AcceptFriendRequest { friendId = friendId },
            AcceptFriendResponseHandler.Instance);

    public void CancelFriendRequest(ulong friendId) =>
        Send("/lobby/community/cancelFriendRequest",
            new CancelRequestFriendRequest { friendId = friendId },
            CancelRequestFriendResponseHandler.Instance);

    public void RefuseFriendRequest(ulong friendId) =>
        Send("/lobby/community/refuseFriendRequest",
            new RefuseFriendRequest { friendId = friendId },
            RefuseFriendResponseHandler.Instance);
}
