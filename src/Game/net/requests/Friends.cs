using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetFriendListRequest : HttpRequest;

public class GetFriendListResponse : HttpResponse
{
    public List<ServerFriendInfo> friends = [];
    public List<ServerFriendInfo> receivedFriendRequests = [];
    public List<ServerFriendInfo> meInOthersFriendList = []; // Players who have this one as a friend.
    public int todayFriendshipPoint, friendshipPoint;
}

public class GetFriendInfoRequest : HttpRequest;

public class GetFriendInfoResponse : HttpResponse;

public class GetRecommendedFriendListRequest : HttpRequest;

public class GetRecommendedFriendListResponse : HttpResponse
{
    public List<ServerFriendInfo> recommendedFriends = [];
    public List<ServerFriendInfo> friendRequests = []; // Requests this player has sent.
}

public class FindFriendRequest : HttpRequest { public string nickName = ""; }

public class FindFriendResponse : HttpResponse { public List<ServerFriendInfo> foundFriends = []; }

public class SendFriendshipPointRequest : HttpRequest
{
    public ulong friendId;
    public bool isSendAll;
}

public class SendFriendshipPointResponse : HttpResponse
{
    public List<SendFriendshipInfo> sendFriendshipInfos = [];
}

public class ChangeFriendGreetingRequest : HttpRequest { public string greeting = ""; }

public class ChangeFriendGreetingResponse : HttpResponse { public string greeting = ""; }

public class DeleteFriendRequest : HttpRequest { public ulong friendId; }

public class DeleteFriendResponse : HttpResponse { public ulong friendId; }

public class SendFriendshipInfo
{
    public ulong friendId;
    public long sendFriendshipPointTime; // Unix ms.
}
