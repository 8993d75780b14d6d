using Engine.UI;
using Karvex.Server.Data;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Callbacks for responses about the guild. Join and leave the guild's chat room only while the data store contains the guild.</summary>
public sealed partial class LobbyMain
{
    public void OnGetGuild(GetGuildResponse response)
    {
        if (response.guild is { id: not 0 } guild)
        {
            State.SetGuild(guild);
            State.SetGuildMembers(response.guildMembers);
            State.SetGuildApplications(response.guildApplications);
            // Join the guild's chat room, because the guild may have just accepted the player.
            commonObject.chatConnector.JoinGuildRoom();
            Show<UIGuildWindow>();
            return;
        }

        EndGuild();
        State.SetRecommendGuilds(response.recommendGuilds);
        Show<UIGuildJoinWindow>();
    }

    public void OnCreateGuild(CreateGuildResponse response) => EnterGuild(response.guild, response.guildMembers);

    public void OnJoinGuild(JoinGuildResponse response)
    {
        if (response.isApplication) Toast("SendGuildApplicationConfirmDesc");
        else EnterGuild(response.guild, response.guildMembers);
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

    public void OnLeaveGuild(LeaveGuildResponse response)
    {
        EndGuild();
        Close<UIGuildWindow>();
    }

    private void OnGainGuild()
    {
        Close<UIGuildJoinWindow>();
        Toast("GuildApplicationAccepted");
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

    public void OnAttendGuild(AttendGuildResponse response)
    {
        State.IncreaseGuildExp(response.contributionPoint);
        State.IncreaseGuildMemberContribution(response.contributionPoint);
        State.SetGuildMemberAttendanceTime(response.attendanceTime);
        windowController.RefreshWindow<UIGuildWindow>();
    }

    public void OnConfigGuild(ConfigGuildResponse response)
    {
        State.SetGuildConfig(response.greeting, response.emblemInfo, response.joinType);
        Close<UIGuildConfigWindow>();
        windowController.RefreshWindow<UIGuildWindow>();
    }

    public void OnSearchGuild(SearchGuildResponse response)
    {
        State.SetRecommendGuilds(response.guilds);
        if (response.guilds.Count == 0) Toast("NothingFound");
        windowController.RefreshWindow<UIGuildJoinWindow>();
    }

    public void OnRefreshRecommendGuild(RefreshRecommendGuildResponse response)
    {
        State.SetRecommendGuilds(response.recommendGuilds);
        windowController.RefreshWindow<UIGuildJoinWindow>();
    }
}
