/*
 * Handles friend lists, friend requests, friendship points and greetings. A request between two
 * players is stored twice, as an id in the sender's Contacts.requested and in the receiver's
 * Contacts.received, so handlers that add or remove one side also update the other if call.Other
 * finds that player. Friendship holds the rules for joining, ending and sending points, while
 * Everybody looks up people by id or name. Most answers are lists built by Friends or Look, which
 * turn stored ids into ServerFriendInfo.
 */
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Paths;

internal static class FriendPaths
{
    /// <summary>
    /// Limits both directions: the requests a player has sent and those waiting at the receiver.
    /// With 29 a further request is accepted, with 30 it is refused.
    /// </summary>
    private const int MostRequests = 30;
    /// <summary>
    /// Limits the recommendations and also the results of a search by name.
    /// </summary>
    private const int Recommended = 10;
    private const int LongestGreeting = 60;

    /// <summary>
    /// The two handlers registered with Add touch no other player. The others list, look up or
    /// change other people and use AddShared.
    /// </summary>
    public static void Add(Routes routes)
    {
        routes.AddShared<GetFriendListRequest, GetFriendListResponse>("/lobby/community/getFriendList", GetFriends);
        // Answers with an empty response, whatever the request contains.
        routes.Add<GetFriendInfoRequest, GetFriendInfoResponse>("/lobby/community/getFriendData", (_, _) => new());
        routes.AddShared<GetRecommendedFriendListRequest, GetRecommendedFriendListResponse>("/lobby/community/getRecommendedFriendList", Recommend);
        routes.AddShared<GetFriendRequestListRequest, GetFriendRequestListResponse>(
            "/lobby/community/getFriendRequestList", (call, _) => new() { friends = Look(call, call.Player.Contacts.requested) });
        routes.AddShared<GetReceivedFriendRequestListRequest, GetReceivedFriendRequestListResponse>(
            "/lobby/community/getReceivedFriendRequestList", (call, _) => new() { friends = Look(call, call.Player.Contacts.received) });
        routes.AddShared<RequestFriendRequest, RequestFriendResponse>("/lobby/community/requestFriend", RequestFriend);
        routes.AddShared<AcceptFriendRequest, AcceptFriendResponse>("/lobby/community/acceptFriendRequest", Accept);
        routes.AddShared<CancelRequestFriendRequest, CancelRequestFriendResponse>("/lobby/community/cancelFriendRequest", Cancel);
        routes.AddShared<RefuseFriendRequest, RefuseFriendResponse>("/lobby/community/refuseFriendRequest", RefuseFriend);
        routes.AddShared<DeleteFriendRequest, DeleteFriendResponse>("/lobby/community/deleteFriend", Delete);
        routes.AddShared<SendFriendshipPointRequest, SendFriendshipPointResponse>("/lobby/community/sendFriendshipPoint", SendPoints);
        routes.Add<ChangeFriendGreetingRequest, ChangeFriendGreetingResponse>("/lobby/community/changeGreeting", ChangeGreeting);
        // An empty nickname gets an empty list without a search.
        routes.AddShared<FindFriendRequest, FindFriendResponse>("/lobby/community/findFriend", (call, request) => new()
        {
            foundFriends = request.nickName.Length == 0
                ? []
                : [.. Everybody.Named(call, request.nickName).Take(Recommended).Select(one => one.ToFriend(call))],
        });
    }

    /// <summary>
    /// Friends who can't be found become null and are dropped by OfType, so the result can be
    /// shorter than the saved list. The saved list itself stays unchanged.
    /// </summary>
    public static List<ServerFriendInfo> Friends(Call call) =>
        [
            .. call.Player.Contacts.friends
                .Select(friend => Everybody.Find(call, friend.id)?.ToFriend(call, friend.sentPoints)).OfType<ServerFriendInfo>(),
        ];

    /// <summary>
    /// Turns ids into friend infos in the same order and leaves out ids that no longer belong to
    /// anybody.
    /// </summary>
    private static List<ServerFriendInfo> Look(Call call, List<ulong> ids) =>
        [.. ids.Select(id => Everybody.Find(call, id)?.ToFriend(call)).OfType<ServerFriendInfo>()];

    private static GetFriendListResponse GetFriends(Call call, GetFriendListRequest request)
    {
        // Must run before the lists below are read, so that the response already contains what it
        // changes.
        Friendship.AnswerForComputers(call);
        call.Goods.TellAccount(); // Updates the friendship points, because friends may have sent some.
        return new GetFriendListResponse
        {
            friends = Friends(call),
            receivedFriendRequests = Look(call, call.Player.Contacts.received),
            meInOthersFriendList = [.. call.Player.Contacts.friends.Select(friend => WhatTheySent(call, friend)).OfType<ServerFriendInfo>()],
            todayFriendshipPoint = call.Player.Account.todayFriendshipPoint,
            friendshipPoint = call.Player.Account.friendshipPoint,
        };
    }

    /// <summary>
    /// Shows a friendship from the friend's side: the info describes the friend, but the value is
    /// what the friend sent to this player.
    /// </summary>
    private static ServerFriendInfo? WhatTheySent(Call call, Contacts.Friend friend)
    {
        // If call.Other finds the friend, the value comes from the friend's own entry for this
        // player, or is 0 without such an entry. Otherwise there is no second record to read, and
        // the player's own entry supplies gotPoints.
        var sent = call.Other(friend.id) is { } other ? Friendship.Of(other, (ulong)call.Player.Id)?.sentPoints ?? 0 : friend.gotPoints;
        return Everybody.Find(call, friend.id)?.ToFriend(call, sent);
    }

    private static GetRecommendedFriendListResponse Recommend(Call call, GetRecommendedFriendListRequest request)
    {
        var contacts = call.Player.Contacts;
        // Leave out players who have sent this player a friend request, because the list of requests shows them.
        var strangers = Everybody.All(call).Where(one => one.Id != call.Player.Id && !contacts.received.Contains((ulong)one.Id)
            && Friendship.Of(call.Player, (ulong)one.Id) == null).ToList();
        // Recommend players of about the same level, in a different order every day.
        var (level, day) = (call.Player.Account.exp, (ServerCalendar.DayOf(call.Time) - DateTime.UnixEpoch).Days);
        // Takes the 20 strangers whose exp is closest, then shuffles them by id and day and keeps
        // 10. On day 3, id 5 gets 8 * 7 % 31 = 25 and id 6 gets 9 * 7 % 31 = 1, so 6 comes first.
        // On day 4 they get 1 and 8, so 5 comes first. Within a day the order stays the same for
        // the same candidates. Despite its name, the variable level holds exp.
        return new GetRecommendedFriendListResponse
        {
            recommendedFriends = [.. strangers.OrderBy(one => Math.Abs(one.Exp - level)).Take(2 * Recommended)
                .OrderBy(one => (one.Id + day) * 7 % 31).Take(Recommended).Select(one => one.ToFriend(call))],
            friendRequests = Look(call, contacts.requested),
        };
    }

    private static RequestFriendResponse RequestFriend(Call call, RequestFriendRequest request)
    {
        var contacts = call.Player.Contacts;
        var person = Everybody.Get(call, request.friendId);
        var id = (ulong)person.Id;
        Refusal.If(person.Id == call.Player.Id);
        Refusal.If(Friendship.Of(call.Player, id) != null, ServerErrorCode.ALREADY_FRIEND);
        Refusal.If(contacts.requested.Contains(id), ServerErrorCode.ALREADY_REQUEST_FRIEND);
        Refusal.Unless(contacts.requested.Count < MostRequests, ServerErrorCode.OVERFLOW_MAX_FRIEND_REQUEST_COUNT);
        // Null means that there is no other player's record to update. The request is then kept
        // only on this player's side, and the receiver's limit doesn't apply.
        var other = call.Other(id);
        // The last check before both lists change, so a refusal never leaves a request on one side
        // only.
        Refusal.Unless(other == null || other.Contacts.received.Count < MostRequests, ServerErrorCode.OVERFLOW_MAX_FRIEND_RECEIVE_REQUEST_COUNT);
        contacts.requested.Add(id);
        other?.Contacts.received.Add((ulong)call.Player.Id);
        return new RequestFriendResponse { friendRequests = Look(call, contacts.requested) };
    }

    private static AcceptFriendResponse Accept(Call call, AcceptFriendRequest request)
    {
        // If both players have sent a request, the friend may have accepted first.
        if (Friendship.Of(call.Player, request.friendId) == null)
        {
            // Only a request that was really received can be accepted. Otherwise a player could
            // become anybody's friend by sending an id.
            Refusal.Unless(call.Player.Contacts.received.Contains(request.friendId), ServerErrorCode.NOT_EXIST_REQUEST_FRIEND);
            Friendship.Join(call, request.friendId);
        }

        return new AcceptFriendResponse { friendId = request.friendId };
    }

    private static CancelRequestFriendResponse Cancel(Call call, CancelRequestFriendRequest request)
    {
        // Remove returns false if the id isn't in the list, so this one call both checks and
        // withdraws the request.
        Refusal.Unless(call.Player.Contacts.requested.Remove(request.friendId), ServerErrorCode.NOT_EXIST_REQUEST_FRIEND);
        // Takes the request off the receiver's list too, where it could otherwise still be
        // accepted.
        call.Other(request.friendId)?.Contacts.received.Remove((ulong)call.Player.Id);
        return new CancelRequestFriendResponse { friendId = request.friendId };
    }

    private static RefuseFriendResponse RefuseFriend(Call call, RefuseFriendRequest request)
    {
        Refusal.Unless(call.Player.Contacts.received.Remove(request.friendId), ServerErrorCode.NOT_EXIST_REQUEST_FRIEND);
        // Clears the sender's side as well. A leftover id would count towards the sender's limit
        // and block a new request to this player.
        call.Other(request.friendId)?.Contacts.requested.Remove((ulong)call.Player.Id);
        return new RefuseFriendResponse { friendId = request.friendId };
    }

    private static DeleteFriendResponse Delete(Call call, DeleteFriendRequest request)
    {
        Friendship.End(call, request.friendId);
        return new DeleteFriendResponse { friendId = request.friendId };
    }

    private static SendFriendshipPointResponse SendPoints(Call call, SendFriendshipPointRequest request)
    {
        // Selects the friends before anything is sent, because sending may change the answer of
        // CanSend. With isSendAll, friends who can't get points now are skipped, and the request
        // is refused only if nobody is left.
        var friends = call.Player.Contacts.friends.FindAll(
            friend => (request.isSendAll || friend.id == request.friendId) && Friendship.CanSend(call, friend));
        Refusal.Unless(friends.Count > 0, ServerErrorCode.NOT_EXIST_SEND_FRIENDSHIP_POINT_ID);
        friends.ForEach(friend => Friendship.Send(call, friend));
        // Built after sending, so that it reports the new values. Here sentPoints fills a field
        // for a time, so it tells when points were sent, not how many.
        return new SendFriendshipPointResponse
        {
            sendFriendshipInfos = friends.ConvertAll(
                friend => new SendFriendshipInfo { friendId = friend.id, sendFriendshipPointTime = friend.sentPoints }),
        };
    }

    private static ChangeFriendGreetingResponse ChangeGreeting(Call call, ChangeFriendGreetingRequest request)
    {
        // Checks the text first, so a refused greeting leaves the old one in place.
        Names.CheckLine(call.Data, request.greeting, LongestGreeting);
        call.Player.Account.greeting = request.greeting;
        return new ChangeFriendGreetingResponse { greeting = request.greeting };
    }
}
