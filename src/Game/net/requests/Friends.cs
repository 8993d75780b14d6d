/*
 * Carries the friend features between client and server: reading the friend lists, finding
 * players, sending friendship points, changing the greeting and deleting a friend. Each operation
 * has a request, a response and a sealed handler, which is bound to the response and the observer
 * by its type arguments. The handler gives its base class a lambda that passes the response to one
 * method of IServerLobbyResponseObserver, so the effects on the game are up to the implementers of
 * that interface. The types here keep nothing from one call to the next.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetFriendListRequest : HttpRequest;

public class GetFriendListResponse : HttpResponse
{
    /// <summary>
    /// Starts empty rather than null, like the other lists here, so a list that nothing fills reads
    /// as having no entries.
    /// </summary>
    public List<ServerFriendInfo> friends = [];
    public List<ServerFriendInfo> receivedFriendRequests = [];
    public List<ServerFriendInfo> meInOthersFriendList = []; // Players who have added this player as a friend.
    public int todayFriendshipPoint, friendshipPoint;
}

public sealed class GetFriendListResponseHandler
    : ResponseHandler<GetFriendListResponseHandler, GetFriendListResponse, IServerLobbyResponseObserver>
{
    /// <summary>
    /// Private, so outside code can't use new on the handler. The lambda alone decides which
    /// observer method gets the response.
    /// </summary>
    private GetFriendListResponseHandler() : base((lobby, response) => lobby.OnGetFriendList(response)) { }
}

public class GetFriendInfoRequest : HttpRequest;

/// <summary>
/// Adds no fields, so OnGetFriendInfo has only the members of HttpResponse to work with.
/// </summary>
public class GetFriendInfoResponse : HttpResponse;

public sealed class GetFriendInfoResponseHandler
    : ResponseHandler<GetFriendInfoResponseHandler, GetFriendInfoResponse, IServerLobbyResponseObserver>
{
    private GetFriendInfoResponseHandler() : base((lobby, response) => lobby.OnGetFriendInfo(response)) { }
}

public class GetRecommendedFriendListRequest : HttpRequest;

public class GetRecommendedFriendListResponse : HttpResponse
{
    public List<ServerFriendInfo> recommendedFriends = [];
    public List<ServerFriendInfo> friendRequests = []; // Friend requests that this player has sent.
}

public sealed class GetRecommendedFriendListResponseHandler
    : ResponseHandler<GetRecommendedFriendListResponseHandler, GetRecommendedFriendListResponse, IServerLobbyResponseObserver>
{
    private GetRecommendedFriendListResponseHandler() : base((lobby, response) => lobby.OnGetRecommendedFriendList(response)) { }
}

public class FindFriendRequest : HttpRequest { public string nickName = ""; }

public class FindFriendResponse : HttpResponse { public List<ServerFriendInfo> foundFriends = []; }

public sealed class FindFriendResponseHandler
    : ResponseHandler<FindFriendResponseHandler, FindFriendResponse, IServerLobbyResponseObserver>
{
    private FindFriendResponseHandler() : base((lobby, response) => lobby.OnFindFriend(response)) { }
}

public class SendFriendshipPointRequest : HttpRequest
{
    public ulong friendId;
    /// <summary>
    /// False by default, so a request that only sets friendId isn't marked as going to all friends.
    /// </summary>
    public bool isSendAll;
}

public class SendFriendshipPointResponse : HttpResponse
{
    /// <summary>
    /// A list because a request with isSendAll can concern more than one friend.
    /// </summary>
    public List<SendFriendshipInfo> sendFriendshipInfos = [];
}

public sealed class SendFriendshipPointResponseHandler
    : ResponseHandler<SendFriendshipPointResponseHandler, SendFriendshipPointResponse, IServerLobbyResponseObserver>
{
    private SendFriendshipPointResponseHandler() : base((lobby, response) => lobby.OnSendFriendshipPoint(response)) { }
}

public class ChangeFriendGreetingRequest : HttpRequest { public string greeting = ""; }

public class ChangeFriendGreetingResponse : HttpResponse { public string greeting = ""; }

public sealed class ChangeFriendGreetingResponseHandler
    : ResponseHandler<ChangeFriendGreetingResponseHandler, ChangeFriendGreetingResponse, IServerLobbyResponseObserver>
{
    private ChangeFriendGreetingResponseHandler() : base((lobby, response) => lobby.OnChangeFriendGreeting(response)) { }
}

public class DeleteFriendRequest : HttpRequest { public ulong friendId; }

/// <summary>
/// Names the friend again, so OnDeleteFriend can find the entry without keeping the request.
/// </summary>
public class DeleteFriendResponse : HttpResponse { public ulong friendId; }

public sealed class DeleteFriendResponseHandler
    : ResponseHandler<DeleteFriendResponseHandler, DeleteFriendResponse, IServerLobbyResponseObserver>
{
    private DeleteFriendResponseHandler() : base((lobby, response) => lobby.OnDeleteFriend(response)) { }
}

public class SendFriendshipInfo
{
    public ulong friendId;
    /// <summary>
    /// Needs a long: an int holds at most 2,147,483,647 ms, which is less than 25 days.
    /// </summary>
    public long sendFriendshipPointTime; // Unix time in ms.
}
