using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Guilds;

/// <summary>The guilds that exist on a new server. At first, all their members are computer players.</summary>
internal static class ComputerGuilds
{
    /// <summary>The prefix of the text keys for the greetings of computer players' guilds.</summary>
    public const string GreetingKey = "Guild_Greeting_";

    private const string NameKey = "Guild_Name_"; // The prefix of the text keys for the names of computer players' guilds.
    private const int Members = 6;

    /// <summary>How long the computer players seem to have been members of their guilds when a server is new.</summary>
    private static readonly TimeSpan Age = TimeSpan.FromDays(30);

    /// <summary>The names under which the guilds are saved. Players see them in their own language.</summary>
    private static readonly string[] names = ["Attic Owls", "Marble Run", "Tea and Swords", "Left Socks", "Night Shelf", "Paper Crowns"];

    /// <summary>Returns a guild's name in the language of the player who reads it.</summary>
    public static string NameFor(Call reader, ServerGuild card) => Translate(reader.Realm.Texts, card.name, reader.Player.Identity.language);

    /// <summary>Returns the saved name of a guild in the given language. The names of guilds that players have founded stay the same.</summary>
    public static string Translate(ServerTexts texts, string name, int language) =>
        Array.IndexOf(names, name) is >= 0 and var index ? texts.Get(KeyOf(index), language) : name;

    /// <summary>Whether a guild of computer players has this name in any language, ignoring case.</summary>
    public static bool HaveName(ServerTexts texts, string name) => Enumerable.Range(0, names.Length).Any(index => texts.IsIn(KeyOf(index), name));

    private static string KeyOf(int index) => NameKey + (index + 1);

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
