/*
 * Keeps the player's friends, friend suggestions, search results and requests in both directions
 * as separate lists, and the greeting text in the account record. Each list setter stores the list
 * it is given, and the Remove methods then edit that same list in place, so a caller that still
 * holds it sees the change. Accepting a request takes two calls in a fixed order: AddToFriendsList
 * first, because it looks the sender up in the received requests, then
 * RemoveFromReceivedFriendRequestList.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

public sealed partial class ServerDataStore
{
    /// <summary>
    /// Returns the stored list itself, so changes to it change the store. An unlisted category
    /// gives a new empty list that isn't connected to any data.
    /// </summary>
    public List<ServerFriendInfo> GetFriendList(FriendDisplayCategory category) => category switch
    {
        FriendDisplayCategory.FriendList => friendList,
        FriendDisplayCategory.RecommendedFriends => recommendedFriendList,
        FriendDisplayCategory.FriendRequests => friendRequestList,
        FriendDisplayCategory.ReceivedFriendRequests => receivedFriendRequestList,
        FriendDisplayCategory.FindFriend => foundFriendList,
        _ => [],
    };

    public void SetFriends(List<ServerFriendInfo> friends) => friendList = friends;

    public void SetRecommendedFriendList(List<ServerFriendInfo> players) => recommendedFriendList = players;

    public void SetFriendRequestList(List<ServerFriendInfo> players) => friendRequestList = players;

    public void SetReceivedFriendRequestList(List<ServerFriendInfo> players) => receivedFriendRequestList = players;

    public void SetFoundFriendList(List<ServerFriendInfo> players) => foundFriendList = players;

    /// <summary>Returns the players who have added this player as a friend.</summary>
    public List<ServerFriendInfo> GetFriendMeInOthersList() => meInOthersList;

    public void SetMeInOthersList(List<ServerFriendInfo> players) => meInOthersList = players;

    public void RemoveFromFriendList(ulong friendId) => friendList.RemoveAll(one => one.id == friendId);

    public void RemoveFromFriendRequestList(ulong friendId) => friendRequestList.RemoveAll(one => one.id == friendId);

    public void RemoveFromReceivedFriendRequestList(ulong friendId) => receivedFriendRequestList.RemoveAll(one => one.id == friendId);

    public void RemoveFromMeInOthersList(ulong friendId) => meInOthersList.RemoveAll(one => one.id == friendId);

    /// <summary>Adds the sender of a received friend request to the friend list. Doesn't remove the request.</summary>
    public void AddToFriendsList(ulong friendId) => friendList.AddRange(receivedFriendRequestList.FindAll(one => one.id == friendId));

    public string GetFriendGreetingText() => account.greeting;

    public void SetFriendGreetingText(string greeting) => account.greeting = greeting;

    /// <summary>
    /// Copies the new times into the existing friend records, which HaveFriendSendFriendshipPoint
    /// reads afterwards. An entry whose friendId isn't in the friend list is skipped, and if two
    /// entries name the same friend, the later one wins.
    /// </summary>
    public void UpdateFriendSendFriendshipPointTime(List<SendFriendshipInfo> infos)
    {
        foreach (var info in infos)
            if (friendList.Find(one => one.id == info.friendId) is { } friend)
                friend.sendFriendshipPointTime = info.sendFriendshipPointTime;
    }

    /// <summary>Whether there is a friend to whom the player hasn't sent friendship points today, in server time.</summary>
    public bool HaveFriendSendFriendshipPoint() =>
        friendList.Exists(friend => CodeHelper.CheckNextDailyInitTime(friend.sendFriendshipPointTime));
}
