/*
 * Tests friendships between two players on one local server. The player with ID 1 acts through the
 * client's connector, and the peer Marion sends plain requests to the server's paths, so each step
 * can be checked from both sides. Server.Change edits a player's saved contacts or heroes where
 * requests alone would take too long. Some tests also involve computer players, who appear in
 * rankings and searches and answer friend requests by themselves.
 */
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Tests;

public sealed class FriendTests : RichPlayer
{
    private readonly Peer peer;

    /// <summary>
    /// xUnit creates a new instance for each test, so each one registers its own peer. The base
    /// constructor has already run at this point.
    /// </summary>
    public FriendTests() => peer = new Peer(Server.Address, "Marion");

    [Fact]
    public void Friends_can_be_added_and_can_send_each_other_points_once_a_day()
    {
        // Part of a name in lower case is enough to find Marion.
        var found = Assert.Single(Get<FindFriendResponse>(it => it.FindFriend("mario")).foundFriends);
        Assert.Equal(((ulong)peer.Id, ServerCalendar.Stamp(Now)), (found.id, found.lastLoginTime));
        Get<RequestFriendResponse>(it => it.RequestFriend("Marion", (ulong)peer.Id));
        Refused(ServerErrorCode.ALREADY_REQUEST_FRIEND, it => it.RequestFriend("Marion", (ulong)peer.Id));
        peer.Ask<AcceptFriendResponse>("/lobby/community/acceptFriendRequest", new AcceptFriendRequest { friendId = 1 });
        Refused(ServerErrorCode.ALREADY_FRIEND, it => it.RequestFriend("Marion", (ulong)peer.Id));

        Get<SendFriendshipPointResponse>(it => it.SendFriendshipPoint((ulong)peer.Id, false));
        // A second gift on the same day is refused; the next day it is allowed again.
        Refused(ServerErrorCode.NOT_EXIST_SEND_FRIENDSHIP_POINT_ID, it => it.SendFriendshipPoint((ulong)peer.Id, false));
        Assert.True(peer.Ask<GetFriendListResponse>("/lobby/community/getFriendList", new { }).todayFriendshipPoint > 0);
        Now += TimeSpan.FromDays(1);
        // With true as the last argument the points go to the whole friend list, so no friend ID
        // is needed.
        Get<SendFriendshipPointResponse>(it => it.SendFriendshipPoint(0, true));

        Get<DeleteFriendResponse>(it => it.DeleteFriend((ulong)peer.Id));
        // Deleting a friend on one side must remove the friendship from the other player's list as
        // well.
        Assert.Empty(peer.Ask<GetFriendListResponse>("/lobby/community/getFriendList", new { }).friends);
    }

    [Fact]
    public void Both_players_can_accept_or_end_a_friendship_at_the_same_time()
    {
        Get<RequestFriendResponse>(it => it.RequestFriend("Marion", (ulong)peer.Id));
        // Both players now have a request from each other. The first acceptance already makes them
        // friends, so the second must succeed without adding a second entry to either list.
        peer.Ask<RequestFriendResponse>("/lobby/community/requestFriend", new RequestFriendRequest { friendId = 1 });
        Get<AcceptFriendResponse>(it => it.AcceptFriendRequest((ulong)peer.Id));
        peer.Ask<AcceptFriendResponse>("/lobby/community/acceptFriendRequest", new AcceptFriendRequest { friendId = 1 });
        Assert.Equal((ulong)peer.Id, Assert.Single(Get<GetFriendListResponse>(it => it.GetFriendList()).friends).id);
        Assert.Equal(1ul, Assert.Single(peer.Ask<GetFriendListResponse>("/lobby/community/getFriendList", new { }).friends).id);

        Get<DeleteFriendResponse>(it => it.DeleteFriend((ulong)peer.Id));
        // The friendship has already been ended by the other side, but this request must still
        // succeed.
        peer.Ask<DeleteFriendResponse>("/lobby/community/deleteFriend", new DeleteFriendRequest { friendId = 1 });
    }

    [Fact]
    public void Other_players_are_told_when_a_player_has_deleted_the_account()
    {
        // The ID is kept because the requests below still use it after the account is gone.
        var id = (ulong)peer.Id;
        peer.Ask<DeleteAccountResponse>("/account/deleteAccount", new { });
        Refused(ServerErrorCode.NOT_EXIST_REQUEST_FRIEND, it => it.GetOtherAccountInfo(id));
        Refused(ServerErrorCode.NOT_EXIST_REQUEST_FRIEND, it => it.GetPvPOtherPlayerFormation(PvPType.Normal, id));
        Refused(ServerErrorCode.NOT_EXIST_REQUEST_FRIEND, it => it.RequestFriend("Marion", id));
        Refused(ServerErrorCode.NOT_EXIST_REQUEST_FRIEND, it => it.AddChatBlockUser(id));
    }

    [Theory]
    [InlineData(true, ServerErrorCode.OVERFLOW_MAX_MY_FRIEND_COUNT)]
    [InlineData(false, ServerErrorCode.OVERFLOW_MAX_TARGET_FRIEND_COUNT)]
    public void A_friend_request_cannot_be_accepted_if_either_friend_list_is_full(bool isOwnListFull, ServerErrorCode refusal)
    {
        var most = ClientDataStore.Instance.GetGameConfigValueInt("MaxFriendCount");
        peer.Ask<RequestFriendResponse>("/lobby/community/requestFriend", new RequestFriendRequest { friendId = 1, friendName = "Robin" });
        // Fills one list to its limit with invented friends. This happens after the request was
        // sent, so it is the acceptance that meets the full list. Player 1 accepts in both cases,
        // so "target" in the error code means the peer.
        Server.Change(isOwnListFull ? 1 : peer.Id, player =>
            player.Contacts.friends = [.. Enumerable.Range(1000, most).Select(static id => new Players.Contacts.Friend { id = (ulong)id })]);
        Refused(refusal, it => it.AcceptFriendRequest((ulong)peer.Id));
    }

    [Fact]
    public void An_exact_match_comes_first_in_the_friend_search()
    {
        // Creates Anna to Annl, twelve names that also contain the search text. Ann is created
        // after them, so the order of creation alone would not put the exact match first.
        for (var i = 0; i < 12; i++) _ = new Peer(Server.Address, $"Ann{(char)('a' + i)}");
        _ = new Peer(Server.Address, "Ann");
        Assert.Equal("Ann", Get<FindFriendResponse>(it => it.FindFriend("ann")).foundFriends[0].nickName);
    }

    [Fact]
    public void Computer_players_have_a_name_in_each_language_that_nobody_else_can_take()
    {
        // Sets the peer's language, which decides the names that the peer sees for computer
        // players.
        peer.Ask<GetContentsAlarmResponse>("/lobby/getContentsAlarm", new GetContentsAlarmRequest { language = (int)SystemLanguage.Korean });
        var name = peer.Ask<GetRankingInfoResponse>("/lobby/getRankingInfo", new { }).battlePowerRankings[0].nickName;
        // The range covers the Hangul syllables in Unicode, so a name with Latin letters would
        // fail.
        Assert.All(name, static letter => Assert.InRange(letter, '\uac00', '\ud7a3'));
        var found = peer.Ask<FindFriendResponse>("/lobby/community/findFriend", new FindFriendRequest { nickName = name }).foundFriends;
        Assert.Equal(name, Assert.Single(found).nickName);
        Refused(ServerErrorCode.ALREADY_EXIST_NICK_NAME, it => it.ChangeNickname(name)); // This player's language is English.
    }

    [Fact]
    public void Heroes_that_a_player_has_not_recruited_yet_are_not_shown_to_other_players()
    {
        const int Unknown = 20;
        // The peer owns cards of this hero but has not recruited the hero.
        Server.Change(peer.Id, static player => player.Roster.characters.Add(new() { characterId = Unknown, card = 3 }));
        var heroes = Get<GetOtherAccountInfoResponse>(it => it.GetOtherAccountInfo((ulong)peer.Id)).otherAccount!.characters;
        // Without this check, an empty list would pass the next assertion too.
        Assert.NotEmpty(heroes);
        Assert.DoesNotContain(heroes, static one => one.characterId == Unknown);
    }

    [Fact]
    public void Friendship_points_received_before_the_first_sign_in_of_a_day_count_for_that_day()
    {
        Server.Change(1, player => player.Contacts.friends = [new() { id = (ulong)peer.Id }]);
        var most = ClientDataStore.Instance.GetGameConfigValueInt("DailyMaxReceiveFriendshipPoint");
        // The peer has already received the most points allowed for today.
        Server.Change(peer.Id, player => (player.Account.todayFriendshipPoint, player.Contacts.gotPoints) = (most, ServerCalendar.Stamp(Now)));
        Now += TimeSpan.FromDays(1);
        Get<SendFriendshipPointResponse>(it => it.SendFriendshipPoint(0, true));
        // The old total must be dropped on the new day, or the result would be at least the
        // maximum. The gift sent before the peer's first request must be kept, or the result would
        // be 0.
        Assert.InRange(peer.Ask<GetFriendListResponse>("/lobby/community/getFriendList", new { }).todayFriendshipPoint, 1, most - 1);
    }

    [Fact]
    public void Computer_players_accept_friend_requests_and_send_friendship_points_back()
    {
        // A friend request from a computer player is already waiting. While it is open, the same
        // player must not be recommended as well.
        var neighbour = Get<GetReceivedFriendRequestListResponse>(it => it.GetReceivedFriendRequestList()).friends[0].id;
        Assert.DoesNotContain(Get<GetRecommendedFriendListResponse>(it => it.GetRecommendedFriendList()).recommendedFriends, one => one.id == neighbour);
        Get<AcceptFriendResponse>(it => it.AcceptFriendRequest(neighbour));
        var stranger = Get<GetRecommendedFriendListResponse>(it => it.GetRecommendedFriendList()).recommendedFriends
            .Find(one => one.id != (ulong)peer.Id && one.id != neighbour)!;
        Get<RequestFriendResponse>(it => it.RequestFriend(stranger.nickName, stranger.id));
        // The stranger is in the list straight after the request, without a separate acceptance.
        Assert.Equal([neighbour, stranger.id], Get<GetFriendListResponse>(it => it.GetFriendList()).friends.Select(one => one.id));
        Get<SendFriendshipPointResponse>(it => it.SendFriendshipPoint(0, true));
        // A time other than 0 shows that each of these friends has sent points back.
        Assert.All(Get<GetFriendListResponse>(it => it.GetFriendList()).meInOthersFriendList, one => Assert.NotEqual(0, one.sendFriendshipPointTime));
        Assert.True(Store.account.todayFriendshipPoint > 0);
    }
}
