/*
 * Sends guild requests, and keeps the emblem that the player is designing in Device. Toggles
 * change that emblem part by part, a confirmed design or the server's data replaces it as a whole,
 * and creating or configuring the guild sends it as a string. Leaving, banishing, appointing and
 * configuring ask for confirmation first.
 */
using Karvex.Misc;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Handles the player's actions in the guild windows. The emblem is only sent when the guild is created or changed.</summary>
public sealed partial class LobbyMain
{
    public void OnClick_GuildBtn() => Server.GetGuild();

    /// <summary>
    /// Takes the emblem from Device, where the toggles have collected it, and not from the
    /// argument.
    /// </summary>
    public void OnClick_CreateGuild(string name, string greeting, int joinType, string emblemInfo) =>
        Server.CreateGuild(name, greeting, joinType, Device.GetEmblemInfoStr());

    public void OnClick_GuildMemberBtn() => Server.GetGuildMember();

    public void OnClick_GuildAttendanceBtn() => Server.AttendGuild();

    public void OnClick_GuildSettingBtn() => windowController.OpenWindowType<UIGuildConfigWindow>();

    public void OnClick_GuildJoinBtn(int guildId) => Server.JoinGuild(guildId);

    public void OnAccept_GuildApplication(int applicantId, bool isAccept) => Server.AcceptGuildApplication(applicantId, isAccept);

    public void OnClick_SearchGuild(string name) => Server.SearchGuild(name);

    public void OnClick_RefreshRecommendGuild() => Server.RefreshRecommendGuild();

    public void OnClick_LeaveGuild() => Confirm("GuildLeaveConfirmDesc", Server.LeaveGuild);

    public void OnClick_GuildMemberAppointBtn(ulong memberId) =>
        windowController.OpenWindowType<UIGuildAppointWindow>(window => window.memberId = memberId);

    /// <summary>
    /// Handing over the leadership has its own confirmation text, but the request is the same as
    /// for other positions.
    /// </summary>
    public void OnClick_GuildMemberAppointPositionBtn(ulong memberId, GuildPositionType positionType) =>
        Confirm(
            positionType == GuildPositionType.Guild_Leader ? "GuildAppointLeaderConfirmDesc" : "GuildAppointConfirmDesc",
            () => Server.AppointGuildPosition(memberId, positionType));

    public void OnClick_GuildMemberBanishBtn(ulong memberId) => Confirm("GuildBanishConfirmDesc", () => Server.BanishGuildMember(memberId));

    public void OnClick_ConfigGuild(string greeting, int joinType, string emblemInfo)
    {
        // Reads the emblem before the dialog opens, so that the player confirms the emblem as it
        // was at the click, even if Device changes meanwhile.
        var emblem = Device.GetEmblemInfoStr();
        Confirm("ChangeConfirmDesc", () => Server.ConfigGuild(greeting, joinType, emblem));
    }

    public void OnClick_ChangeEmblemBtn() => windowController.OpenWindowType<UIGuildEmblemWindow>();

    public void OnEmblemToggleValueChanged(GuildEmblemImageType imageType, int id) => Device.SetGuildEmblem(imageType, id);

    public void OnClick_GuildEmblemChangeConfirm(Dictionary<GuildEmblemImageType, int> guildEmblemInfos) =>
        Device.GuildEmblemInfos = guildEmblemInfos;

    /// <summary>
    /// Overwrites the emblem in Device with the server's, parsed from its string form, so that
    /// editing continues from there.
    /// </summary>
    public void OnGuildEmblemChangeServerData(string emblemInfo) => Device.GuildEmblemInfos = CodeHelper.GuildEmblemStringToInfos(emblemInfo);
}
