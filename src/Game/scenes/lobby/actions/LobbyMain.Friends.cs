/*
 * Passes the player's actions on friends and chat to the server. Nothing is changed locally here:
 * each method just sends a request, so new lists and results have to come with the responses.
 * Deleting a friend is the one action that asks for confirmation before its request is sent.
 */
using Karvex.Misc;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnClick_OpenFriendWindow() => Server.GetFriendData();

    /// <summary>
    /// Requests the data of the chosen tab again on each click, so a tab doesn't depend on what an
    /// earlier one loaded. A category without a case sends nothing.
    /// </summary>
    public void OnClick_FriendTab(FriendDisplayCategory category)
    {
        switch (category)
        {
            case FriendDisplayCategory.FriendList: Server.GetFriendList(); break;
            case FriendDisplayCategory.RecommendedFriends: Server.GetRecommendedFriendList(); break;
            // The search tab needs the sent requests too, because search results mark the players
            // who already have one.
            case FriendDisplayCategory.FriendRequests or FriendDisplayCategory.FindFriend: Server.GetFriendRequestList(); break;
            case FriendDisplayCategory.ReceivedFriendRequests: Server.GetReceivedFriendRequestList(); break;
        }
    }

    public void OnClick_AcceptFriend(ulong friendId) => Server.AcceptFriendRequest(friendId);

    public void OnClick_RefuseFriend(ulong friendId) => Server.RefuseFriendRequest(friendId);

    public void OnClick_CancelRequestFriend(string nickname, ulong friendId) => Server.CancelFriendRequest(friendId);

    public void OnClick_SendFriendshipPoint(ulong friendId, bool isSendAll) => Server.SendFriendshipPoint(friendId, isSendAll);

    public void OnClick_DeleteFriend(ulong friendId) => Confirm("DeleteFriendConfirmDesc", () => Server.DeleteFriend(friendId));

    public void OnSubmit_ChangeFriendGreeting(string name) => Server.ChangeFriendGreeting(name);

    /// <summary>
    /// Searches for players by name. Also requests the lists of friends and sent requests, because the search results mark these players.
    /// </summary>
    public void OnSubmit_FindFriendName(string name)
    {
        Server.GetFriendList();
        Server.GetFriendRequestList();
        Server.FindFriend(name);
    }

    /// <summary>Requests the chat history. The response opens the chat window.</summary>
    public void OnClick_OpenChatWindow() => Server.GetChatMessage();
}
