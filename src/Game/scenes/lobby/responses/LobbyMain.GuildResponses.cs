using Engine.UI;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses that concern the guild. Join and leave its chat room only while the data store contains the guild.</summary>
public sealed partial class LobbyMain
{
    public void OnGetGuild(GetGuildResponse answer)
    {
        if (answer.guild is { id: not 0 } guild)
        {
            State.SetGuild(guild);
            State.SetGuildMembers(answer.guildMembers);
            State.SetGuildApplications(answer.guildApplications);
            // Join the guild's chat room, because the guild may have just accepted the player.
            commonObject.chatConnector.JoinGuildRoom();
            Show<UIGuildWindow>();
            return;
        }

        EndGuild();
        State.SetRecommendGuilds(answer.recommendGuilds);
        Show<UIGuildJoinWindow>();
    }

    public void OnCreateGuild(CreateGuildResponse answer) => EnterGuild(answer.guild, answer.guildMembers);

    public void OnJoinGuild(JoinGuildResponse answer)
    {
        if (answer.isApplication) Toast("SendGuildApplicationConfirmDesc");
        else EnterGuild(answer.guild, answer.guildMembers);
    }

    private void EnterGuild(ServerGuild? guild, List<ServerGuildMember> members)
    {
        if (guild == null) return;
        State.SetGuild(guild);
        State.SetGuildMembers(members);
        commonObject.chatConnector.JoinGuildRoom();
        Close<UIGuildJoinWindow>();
        windowController.OpenWindowType<UIGuildWindow>();
    }

    public void OnLeaveGuild(LeaveGuildResponse answer)
    {
        EndGuild();
        Close<UIGuildWindow>();
    }

    private void OnLoseGuild()
    {
        var name = State.GetGuild()?.name;
        State.EndGuild();
        // If the guild's window is open, close all windows, because the windows in front of it may also show the guild.
        if (windowController.IsOpenedWindow<UIGuildWindow>()) windowController.CloseAllWindow();
        windowController.RefreshWindow();
        windowController.OpenMessagePopup(string.Format(Text("LostGuildDesc"), Markup.Literal(name ?? "")));
    }

    /// <summary>Removes the guild from the client when the player no longer belongs to it.</summary>
    private void EndGuild()
    {
        if (State.HasGuild()) commonObject.chatConnector.LeaveGuild();
        State.EndGuild();
    }

    public void OnAttendGuild(AttendGuildResponse answer)
    {
        State.IncreaseGuildExp(answer.contributionPoint);
        State.IncreaseGuildMemberContribution(answer.contributionPoint);
        State.SetGuildMemberAttendanceTime(answer.attendanceTime);
        windowController.RefreshWindow<UIGuildWindow>();
    }

    public void OnConfigGuild(ConfigGuildResponse answer)
    {
        State.SetGuildConfig(answer.greeting, answer.emblemInfo, answer.joinType);
        Close<UIGuildConfigWindow>();
        windowController.RefreshWindow<UIGuildWindow>();
    }

    public void OnSearchGuild(SearchGuildResponse answer)
    {
        State.SetRecommendGuilds(answer.guilds);
        windowController.RefreshWindow<UIGuildJoinWindow>();
    }

    public void OnRefreshRecommendGuild(RefreshRecommendGuildResponse answer)
    {
        State.SetRecommendGuilds(answer.recommendGuilds);
        windowController.RefreshWindow<UIGuildJoinWindow>();
    }
}
