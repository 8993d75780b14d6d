/*
 * Reports friend, guild and chat actions to the lobby's controller in void calls, with ulong ids
 * for friends and guild members but int ids for guilds and applicants.
 */
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The player's actions that concern friends, guilds and chat.</summary>
public partial interface IUILobbyEventHandler
{
    void OnClick_OpenChatWindow();
    void OnClick_FriendTab(FriendDisplayCategory category);
    void OnClick_OpenFriendWindow();
    void OnClick_RefuseFriend(ulong friendId);
    void OnClick_AcceptFriend(ulong friendId);
    /// <summary>
    /// Takes a friendId even when isSendAll is true, because one method serves both the single and
    /// the bulk action.
    /// </summary>
    void OnClick_SendFriendshipPoint(ulong friendId, bool isSendAll);
    void OnClick_DeleteFriend(ulong friendId);
    void OnSubmit_ChangeFriendGreeting(string name);
    void OnSubmit_FindFriendName(string name);
    void OnClick_GuildBtn();
    /// <summary>
    /// joinType is a plain int, so the compiler doesn't check its range; emblemInfo carries the
    /// emblem as one string, as in OnClick_ConfigGuild.
    /// </summary>
    void OnClick_CreateGuild(string name, string greeting, int joinType, string emblemInfo);
    void OnClick_GuildMemberBtn();
    void OnClick_GuildAttendanceBtn();
    void OnClick_GuildSettingBtn();
    void OnClick_GuildJoinBtn(int guildId);
    void OnAccept_GuildApplication(int applicantId, bool isAccept);
    void OnClick_SearchGuild(string name);
    void OnClick_RefreshRecommendGuild();
    void OnClick_LeaveGuild();
    void OnClick_GuildMemberAppointBtn(ulong memberId);
    void OnClick_GuildMemberBanishBtn(ulong memberId);
    void OnClick_GuildMemberAppointPositionBtn(ulong memberId, GuildPositionType positionType);
    void OnClick_ConfigGuild(string greeting, int joinType, string emblemInfo);
    void OnClick_ChangeEmblemBtn();
    void OnEmblemToggleValueChanged(GuildEmblemImageType imageType, int id);
    /// <summary>
    /// Holds at most one emblem id for an image type, because the type is the dictionary key.
    /// </summary>
    void OnClick_GuildEmblemChangeConfirm(Dictionary<GuildEmblemImageType, int> guildEmblemInfos);
    void OnGuildEmblemChangeServerData(string emblemInfo);
    void OnClick_CancelRequestFriend(string nickname, ulong friendId);
}
