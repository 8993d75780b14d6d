/*
 * Sends chat messages and connects the chat windows with the server. Clicks on other users lead to
 * requests, and the response methods later store the result before they open or refresh a window.
 * Sending a message takes a different path: it goes through the shared chat connector, whose
 * result is returned to the caller at once.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the chat, and the player's actions towards other chat users, such as friend requests.</summary>
public abstract partial class GameMain
{
    /// <summary>
    /// Only the `Guild` tab uses the guild channel. Messages from all other tabs go through
    /// `SendChatMessage`.
    /// </summary>
    public bool OnSend_NormalChatMsg(ChatTabType tabType, string msg) =>
        tabType == ChatTabType.Guild ? commonObject.chatConnector.SendChatGuildMessage(msg) : commonObject.chatConnector.SendChatMessage(msg);

    public void OnClick_ChatUserPortraitImg(ServerChatMessage chatMessage)
    {
        if (chatMessage.accountId != State.account.id)
            windowController.OpenWindowType<UIChatUserInfoWindow>(window => window.chatMessage = chatMessage);
    }

    public void OnClick_ChatSettingBtn() => windowController.OpenWindowType<UIChatSettingWindow>();

    public void OnClick_RequestFriend(string nickname, ulong friendId) => Server.RequestFriend(nickname, friendId);

    public void OnClick_GetOtherAccountInfo(ulong otherId) => Server.GetOtherAccountInfo(otherId);

    public void OnClick_BlockChatUser(ulong userId) => Confirm("AddChatBlockUserConfirmDesc", () => Server.AddChatBlockUser(userId));

    public void OnClick_ReleaseChatBlockUser(ulong blockId) => Server.ReleaseChatBlockUser(blockId);

    public void OnGetChatMessage(GetChatMessageResponse response)
    {
        State.SetChatBlockUsers(response.chatBlockUsers);
        Data.SetGuildChat(response.guildChats);
        windowController.OpenWindowType<UIChatWindow>();
    }

    public void OnAddChatBlockUser(AddChatBlockUserResponse response)
    {
        State.SetChatBlockUsers(response.chatBlockUsers);
        // Uses the new block list to remove messages that are already held, so the chat window
        // must be refreshed after this.
        Data.RemoveChatMessage(response.chatBlockUsers);
        windowController.RefreshWindow<UIChatWindow>();
        Close<UIChatUserInfoWindow>();
        Toast("AddedChatBlockUserDesc");
    }

    public void OnReleaseChatBlockUser(ReleaseChatBlockUserResponse response)
    {
        // The response names only the released id, so one entry is removed here instead of setting
        // a new list.
        State.RemoveChatBlockUser(response.blockId);
        windowController.RefreshWindow<UIChatSettingWindow>();
    }

    public void OnGetOtherAccountInfo(GetOtherAccountInfoResponse response)
    {
        State.SetOtherAccount(response.otherAccount);
        windowController.OpenWindowType<UIOtherAccountInfoWindow>();
    }
}
