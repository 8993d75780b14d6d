/*
 * Defines the messages for listing, sending, accepting, cancelling and refusing friend requests.
 * Each handler gives its base class a lambda that forwards the response to one method of the lobby
 * observer. Class names pair up by their last word, so AcceptFriendRequest is the message that
 * belongs to AcceptFriendResponse, and RequestFriendRequest the one that belongs to
 * RequestFriendResponse.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetFriendRequestListRequest : HttpRequest;

public class GetFriendRequestListResponse : HttpResponse { public List<ServerFriendInfo> friends = []; }

public sealed class GetFriendRequestListResponseHandler
    : ResponseHandler<GetFriendRequestListResponseHandler, GetFriendRequestListResponse, IServerLobbyResponseObserver>
{
    private GetFriendRequestListResponseHandler() : base((lobby, response) => lobby.OnGetFriendRequestList(response)) { }
}

public class GetReceivedFriendRequestListRequest : HttpRequest;

/// <summary>
/// Has the same shape as GetFriendRequestListResponse. Only the type and the callback tell the two
/// lists apart, so the handlers can't share one observer method without losing that difference.
/// </summary>
public class GetReceivedFriendRequestListResponse : HttpResponse
{
    public List<ServerFriendInfo> friends = [];
}

public sealed class GetReceivedFriendRequestListResponseHandler
    : ResponseHandler<GetReceivedFriendRequestListResponseHandler, GetReceivedFriendRequestListResponse, IServerLobbyResponseObserver>
{
    private GetReceivedFriendRequestListResponseHandler() : base((lobby, response) => lobby.OnGetReceivedFriendRequestList(response)) { }
}

/// <summary>
/// Has both an id and a name for the player. friendId isn't nullable, so it is 0 if only the name
/// is set.
/// </summary>
public class RequestFriendRequest : HttpRequest
{
    public ulong friendId;
    public string friendName = "";
}

/// <summary>
/// Returns a list of requests, while accepting, cancelling and refusing return only an id.
/// </summary>
public class RequestFriendResponse : HttpResponse { public List<ServerFriendInfo> friendRequests = []; }

public sealed class RequestFriendResponseHandler
    : ResponseHandler<RequestFriendResponseHandler, RequestFriendResponse, IServerLobbyResponseObserver>
{
    private RequestFriendResponseHandler() : base((lobby, response) => lobby.OnRequestFriend(response)) { }
}

public class AcceptFriendRequest : HttpRequest { public ulong friendId; }

/// <summary>
/// Contains the id but no ServerFriendInfo, so a receiver has to take the details of the new friend
/// from data it already has.
/// </summary>
public class AcceptFriendResponse : HttpResponse { public ulong friendId; }

public sealed class AcceptFriendResponseHandler
    : ResponseHandler<AcceptFriendResponseHandler, AcceptFriendResponse, IServerLobbyResponseObserver>
{
    private AcceptFriendResponseHandler() : base((lobby, response) => lobby.OnAcceptFriend(response)) { }
}

public class CancelRequestFriendRequest : HttpRequest { public ulong friendId; }

public class CancelRequestFriendResponse : HttpResponse { public ulong friendId; }

public sealed class CancelRequestFriendResponseHandler
    : ResponseHandler<CancelRequestFriendResponseHandler, CancelRequestFriendResponse, IServerLobbyResponseObserver>
{
    private CancelRequestFriendResponseHandler() : base((lobby, response) => lobby.OnCancelRequestFriend(response)) { }
}

public class RefuseFriendRequest : HttpRequest { public ulong friendId; }

/// <summary>
/// The same shape as the responses for accepting and cancelling. The id lets a receiver remove the
/// right entry even if several answers are pending.
/// </summary>
public class RefuseFriendResponse : HttpResponse { public ulong friendId; }

public sealed class RefuseFriendResponseHandler
    : ResponseHandler<RefuseFriendResponseHandler, RefuseFriendResponse, IServerLobbyResponseObserver>
{
    private RefuseFriendResponseHandler() : base((lobby, response) => lobby.OnRefuseFriend(response)) { }
}
