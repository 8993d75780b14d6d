using Karvex.LocalServer.People;

namespace Karvex.LocalServer.Guilds;

/// <summary>The guilds that exist on a new server. At first, all their members are computer players.</summary>
internal static class ComputerGuilds
{
    /// <summary>The prefix of the text keys for the greetings of computer players' guilds.</summary>
    public const string GreetingKey = "Guild_Greeting_";

    private const int Members = 6;

    /// <summary>How long the computer players seem to have been members of their guilds when a server is new.</summary>
    private static readonly TimeSpan Age = TimeSpan.FromDays(30);

    private static readonly string[] names = ["Attic Owls", "Marble Run", "Tea and Swords", "Left Socks", "Night Shelf", "Paper Crowns"];

    public static void Found(GuildRegister register, ComputerPlayers players, long now)
    {
        for (var index = 0; index < names.Length; index++)
        {
            var guild = register.Create(names[index]);
            // Mix strong and weak players in every guild.
            var members = players.All.Where((_, strength) => strength % names.Length == index).Reverse().Take(Members).ToList();
            guild.members = members.ConvertAll(one => new ServerGuildMember
            {
                guildId = guild.card.id, memberId = (ulong)one.Id, regTime = now - (long)Age.TotalMilliseconds, position = (int)GuildPositionType.Guild_Normal,
            });
            guild.members[0].position = (int)GuildPositionType.Guild_Leader;
            guild.card.leaderId = members[0].Id;
            guild.card.greeting = GreetingKey + (index + 1);
            guild.card.emblemInfo = $"{1 + index % 6}@{1 + (index + 3) % 6}";
            guild.card.joinType = (int)(index % 3 == 2 ? GuildJoinType.GuildJoin_Accept : GuildJoinType.GuildJoin_Immediately);
            (guild.card.memberCount, guild.card.maxMemberCount) = (guild.members.Count, Membership.MostMembers);
            guild.card.exp = 1500 * (names.Length - index);
        }
    }
}
