using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Guilds;

/// <summary>What is kept of a guild. Members carry what others see; their own state lies with the players.</summary>
internal sealed class Guild
{
    public ServerGuild card = new();
    public List<ServerGuildMember> members = [];
    public List<ServerGuildApplication> applications = [];
    public List<ServerGuildRaid> raids = [];
    public List<ServerGuildMemberRaid> memberRaids = [];
    public long raidDay; // Some moment of the day that the entries belong to, Unix ms.

    /// <summary>Nobody is left, nor anybody to be paid at the end of the week.</summary>
    public bool IsOver => members.Count == 0 && memberRaids.Count == 0;

    public ServerGuildMember? Member(int id) => members.Find(one => one.memberId == (ulong)id);
}

/// <summary>The last lines of a guild's talk.</summary>
internal sealed class GuildTalk
{
    private const int FewLines = 10;

    public List<ServerChatMessage> lines = [];

    /// <summary>The oldest line makes room: of computer players' as long as there are more than a few, for they never stop talking.</summary>
    public void Add(ServerChatMessage line)
    {
        lines.Add(line);
        if (lines.Count <= GameFixedConfig.MAX_NORMAL_CHAT_COUNT) return;
        var byComputers = lines.FindAll(static one => one.accountId >= ComputerPlayers.FirstId);
        lines.Remove(byComputers.Count > FewLines ? byComputers[0] : lines[0]);
    }
}
