using Engine;
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.People;

/// <summary>A real player or a computer player, as other players see them.</summary>
internal sealed class Person
{
    public required int Id { get; init; }
    public bool IsComputer => Id >= ComputerPlayers.FirstId;

    /// <summary>A real player's name, or the text key of a computer player's name. Read it with <see cref="NameFor"/>.</summary>
    public required string Name { private get; init; }
    public int Exp { get; init; }
    public int PortraitId { get; init; }
    public int FaceId { get; init; } // The id of a hero.
    public string Greeting { private get; init; } = ""; // A text key for computer players.

    /// <summary>The last visit of a real player, or the last chat message of a computer player. Read it with <see cref="LastSeenAt"/>.</summary>
    public long LastSeen { private get; set; }
    public int GuildId { get; set; }

    /// <summary>The battle power of the strongest preset.</summary>
    public ServerBattlePowerInfo BattlePower { get; init; } = new();
    public Dictionary<PvPType, int> Scores { get; init; } = [];

    /// <summary>
    /// Loads the player's heroes and formations. Don't call it for every player in a ranking, because that would load all accounts.
    /// </summary>
    public required Func<Army> Army { get; init; }

    /// <summary>The modes for which a formation is saved.</summary>
    public required IReadOnlyCollection<int> SavedModes { get; init; }

    /// <summary>Returns a player as other players see them. Call this only within <see cref="Realm.RunAlone"/>.</summary>
    public static Person Of(Player player) => Of(player.MakeCard(), () => player);

    public static Person Of(PlayerCard card, PlayerRegister players) => Of(card, () => players.Find(card.id)!);

    private static Person Of(PlayerCard card, Func<Player> find) => new()
    {
        Id = card.id,
        Name = card.name,
        Exp = card.exp,
        PortraitId = card.portraitId,
        FaceId = card.faceId,
        Greeting = card.greeting,
        LastSeen = card.lastSeen,
        GuildId = card.guildId,
        BattlePower = card.battlePower,
        Scores = card.scores,
        SavedModes = card.savedModes,
        Army = () => ArmyOf(find(), card),
    };

    private static Army ArmyOf(Player player, PlayerCard card) => new(
        player.Roster.characters.FindAll(static one => one.IsOpen()), player.Roster.pets, player.Roster.artifacts, SquadOf(player, card.battlePower.presetId),
        SavedFormations.Of(player, [.. card.savedModes]));

    public string NameFor(Call reader) => NameIn(reader.Realm.Texts, reader.Player.Identity.language);

    public string NameIn(ServerTexts texts, int language) => Translate(texts, Name, language);

    /// <summary>Whether a computer player has this name in any language, ignoring case.</summary>
    public bool IsNamed(ServerTexts texts, string name) => texts.IsIn(Name, name);

    private string Translate(ServerTexts texts, string text, int language) => IsComputer ? texts.Get(text, language) : text;

    /// <summary>
    /// Returns the time of the last visit. For computer players, this is an invented time in the last two days, unless they have chatted since.
    /// </summary>
    /// <param name="now">The current time in Unix milliseconds, like the result.</param>
    public long LastSeenAt(long now)
    {
        const long hour = 3_600_000;
        return IsComputer ? Math.Max(LastSeen, now - now % hour - Id * 7L % 40 * hour) : LastSeen;
    }

    /// <summary>Returns a computer player's battle power. It stays the same for a week, so that rewards match the ranking.</summary>
    /// <param name="weekEnd">The end of the week in Unix milliseconds.</param>
    public int PowerIn(long weekEnd) => (int)(new RandomSource(weekEnd + Id).Range(0.85f, 1.15f) * BattlePower.battlePower);

    public static OtherFormation SquadOf(Player player, int preset) => new()
    {
        battleFormation = player.Squads.members.FindAll(one => one.presetId == preset),
        battleFormationArtifact = player.Squads.artifacts.FindAll(one => one.presetId == preset),
        battleFormationPet = player.Squads.pets.FindAll(one => one.presetId == preset),
        mastery = player.Squads.mastery.FindAll(one => one.presetId == preset),
    };

    public ServerFriendInfo ToFriend(Call reader, long sentPoints = 0)
    {
        var guild = reader.Realm.Guilds.CardOf(GuildId);
        return new ServerFriendInfo
        {
            id = (ulong)Id,
            nickName = NameFor(reader),
            greeting = Translate(reader.Realm.Texts, Greeting, reader.Player.Identity.language),
            profilePortraitId = PortraitId,
            aideCharacterId = FaceId,
            lastLoginTime = LastSeenAt(reader.Time),
            guildId = GuildId,
            guildName = ComputerGuilds.NameFor(reader, guild),
            emblemInfo = guild.emblemInfo,
            sendFriendshipPointTime = sentPoints,
        };
    }
}

/// <summary>The heroes, pets, artifacts and squads that a player can bring into a battle.</summary>
/// <param name="Squad">The strongest preset.</param>
internal sealed record Army(
    List<ServerCharacterData> Heroes, List<ServerPetData> Pets, List<ServerArtifactData> Artifacts, OtherFormation Squad, SavedFormation Saved);
