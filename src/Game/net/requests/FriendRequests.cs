using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetFriendRequestListRequest : HttpRequest;

public class GetFriendRequestListResponse : HttpResponse { public List<ServerFriendInfo> friends = []; }

public class GetReceivedFriendRequestListRequest : HttpRequest;

public class GetReceivedFriendRequestListResponse : HttpResponse
{
    public List<ServerFriendInfo> friends = [];
}

public class RequestFriendRequest : HttpRequest
{
    public ulong friendId;
    public string friendName = "";
}

public class RequestFriendResponse : HttpResponse { public List<ServerFriendInfo> friendRequests = []; }

public class AcceptFriendRequest : HttpRequest { public ulong friendId; }

public class AcceptFriendResponse : HttpResponse { public ulong friendId; }

public class CancelRequestFriendRequest : HttpRequest { public ulong friendId; }

public class CancelRequestFriendResponse : HttpResponse { public ulong friendId; }

public class RefuseFriendRequest : HttpRequest { public ulong friendId; }

public class RefuseFriendResponse : HttpResponse { public ulong friendId; }
