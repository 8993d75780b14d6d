using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Guilds;

/// <summary>The saved state of a guild. Of its members, it contains only what other players can see. The rest is saved with each player.</summary>
internal sealed class Guild
{
    public ServerGuild card = new();
    public List<ServerGuildMember> members = [];
    public List<ServerGuildApplication> applications = [];
    public List<ServerGuildRaid> raids = [];
    public List<ServerGuildMemberRaid> memberRaids = [];
    public long raidDay; // Any time on the day that the entries belong to, in Unix milliseconds.

    /// <summary>Whether the guild can be deleted: it has no members, and no former member is owed a reward at the end of the week.</summary>
    public bool IsOver => members.Count == 0 && memberRaids.Count == 0;

    public ServerGuildMember? Member(int id) => members.Find(one => one.memberId == (ulong)id);
}

/// <summary>The last messages of a guild's chat.</summary>
internal sealed class GuildTalk
{
    private const int FewLines = 10;

    public List<ServerChatMessage> lines = [];

    /// <summary>
    /// Adds a message. If there are too many, the oldest one is removed. Messages of computer players are removed first, except for the last few,
    /// because computer players never stop talking.
    /// </summary>
    public void Add(ServerChatMessage line)
    {
        lines.Add(line);
        if (lines.Count <= GameFixedConfig.MAX_NORMAL_CHAT_COUNT) return;
        var byComputers = lines.FindAll(static one => one.accountId >= ComputerPlayers.FirstId);
        lines.Remove(byComputers.Count > FewLines ? byComputers[0] : lines[0]);
    }
}
