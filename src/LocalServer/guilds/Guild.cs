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
    public List<ServerChatMessage> lines = [];
}
