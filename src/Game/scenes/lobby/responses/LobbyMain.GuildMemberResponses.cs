using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

public sealed partial class LobbyMain
{
    public void OnGetGuildMember(GetGuildMemberResponse answer)
    {
        State.SetGuildMembers(answer.guildMembers);
        State.SetGuildApplications(answer.guildApplications);
        Show<UIGuildMemberWindow>();
    }

    public void OnAcceptGuildApplication(AcceptGuildApplicationResponse answer)
    {
        State.RemoveGuildApplication(answer.applicantId);
        if (answer.isAccept && answer.guild != null)
        {
            State.SetGuild(answer.guild);
            State.SetGuildMembers(answer.guildMembers);
        }

        windowController.RefreshWindow<UIGuildMemberWindow>();
    }

    public void OnBanishGuildMember(BanishGuildMemberResponse answer)
    {
        State.BanishGuildMember(answer.memberId);
        windowController.RefreshWindow<UIGuildMemberWindow>();
    }

    public void OnAppointGuildPosition(AppointGuildPositionResponse answer)
    {
        State.ChangeGuildMemberPosition(answer.memberId, answer.position);
        State.ChangeGuildMemberPosition(answer.changeLeaderId, (int)GuildPositionType.Guild_Normal);
        Close<UIGuildAppointWindow>();
        windowController.RefreshWindow<UIGuildMemberWindow>();
    }
}
