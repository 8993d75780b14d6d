/*
 * Updates the guild's member list and applications and redraws the member window. OnGetGuildMember
 * fills both lists and shows the window; the other callbacks change single entries by member or
 * applicant id, or replace the member list when somebody joins.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetGuildMember(GetGuildMemberResponse response)
    {
        State.SetGuildMembers(response.guildMembers);
        State.SetGuildApplications(response.guildApplications);
        Show<UIGuildMemberWindow>();
    }

    public void OnAcceptGuildApplication(AcceptGuildApplicationResponse response)
    {
        // The application goes away whether it was accepted or refused. The guild and its members
        // are replaced only on acceptance, and only if the response contains a guild.
        State.RemoveGuildApplication(response.applicantId);
        if (response.isAccept && response.guild != null)
        {
            State.SetGuild(response.guild);
            State.SetGuildMembers(response.guildMembers);
        }

        windowController.RefreshWindow<UIGuildMemberWindow>();
    }

    public void OnBanishGuildMember(BanishGuildMemberResponse response)
    {
        State.BanishGuildMember(response.memberId);
        windowController.RefreshWindow<UIGuildMemberWindow>();
    }

    public void OnAppointGuildPosition(AppointGuildPositionResponse response)
    {
        State.ChangeGuildMemberPosition(response.memberId, response.position);
        // The member in changeLeaderId becomes an ordinary member, whichever position was handed
        // out above.
        State.ChangeGuildMemberPosition(response.changeLeaderId, (int)GuildPositionType.Guild_Normal);
        Close<UIGuildAppointWindow>();
        windowController.RefreshWindow<UIGuildMemberWindow>();
    }
}
