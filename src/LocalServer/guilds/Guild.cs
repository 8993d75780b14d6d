using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Guilds;

/// <summary>The saved state of a guild, with the public data of its members.</summary>
internal sealed class Guild
{
    public ServerGuild card = new();
    public List<ServerGuildMember> members = [];
    public List<ServerGuildApplication> applications = [];
    public List<ServerGuildRaid> raids = [];
    public List<ServerGuildMemberRaid> memberRaids = [];
    public long raidDay; // The time at which the members' raid attempts were last refilled, in Unix milliseconds.

    /// <summary>Whether the guild can be deleted, because it has no members and owes no former member a reward.</summary>
    public bool IsOver => members.Count == 0 && memberRaids.Count == 0;

    public ServerGuildMember? Member(int id) => members.Find(one => one.memberId == (ulong)id);
}

/// <summary>The most recent messages in a guild's chat.</summary>
internal sealed class GuildTalk
{
    private const int FewLines = 10;

    public List<ServerChatMessage> lines = [];

    /// <summary>Adds a message. If the chat is full, removes an old message.</summary>
    public void Add(ServerChatMessage line)
    {
        lines.Add(line);
        if (lines.Count <= GameFixedConfig.MAX_NORMAL_CHAT_COUNT) return;
        var byComputers = lines.FindAll(static one => one.accountId >= ComputerPlayers.FirstId);
        // Remove the oldest message of a computer player, to keep the messages of real players longer. If there are only a few messages of computer
        // players, remove the oldest of all messages.
        lines.Remove(byComputers.Count > FewLines ? byComputers[0] : lines[0]);
    }
}
