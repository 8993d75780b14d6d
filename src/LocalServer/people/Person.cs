using Engine;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.People;

/// <summary>A player as others see it, whether somebody plays or the server does.</summary>
internal sealed class Person
{
    public required int Id { get; init; }
    public required string Name { get; init; }
    public int Exp { get; init; }
    public int PortraitId { get; init; }
    public int FaceId { get; init; } // A hero.
    public string Greeting { get; init; } = ""; // The key of a text for one whom the server plays.

    /// <summary>Only of real players: ask for <see cref="LastSeenAt"/>.</summary>
    public long LastSeen { private get; init; }
    public int GuildId { get; set; }

    /// <summary>That of the strongest preset.</summary>
    public ServerBattlePowerInfo BattlePower { get; init; } = new();
    public Dictionary<PvPType, int> Scores { get; init; } = [];

    /// <summary>Looked up only when somebody asks: rankings go through everybody.</summary>
    public required Func<Army> Army { get; init; }

    /// <summary>Modes for which a formation is saved.</summary>
    public required IReadOnlyCollection<int> SavedModes { get; init; }

    /// <summary>Only requests that run alone may ask.</summary>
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

    /// <summary>The server's own players look in at least every other day.</summary>
    /// <param name="now">Unix milliseconds, as is the answer.</param>
    public long LastSeenAt(long now)
    {
        const long hour = 3_600_000;
        return Id >= ComputerPlayers.FirstId ? now - now % hour - Id * 7L % 40 * hour : LastSeen;
    }

    /// <summary>Of one whom the server plays. Some weeks go better than others, and each as well for who looks at it as for who pays it.</summary>
    /// <param name="weekEnd">Unix milliseconds.</param>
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
            nickName = Name,
            greeting = Id >= ComputerPlayers.FirstId ? reader.Realm.Texts.Get(Greeting, reader.Player.Identity.language) : Greeting,
            profilePortraitId = PortraitId,
            aideCharacterId = FaceId,
            lastLoginTime = LastSeenAt(reader.Time),
            guildId = GuildId,
            guildName = guild.name,
            emblemInfo = guild.emblemInfo,
            sendFriendshipPointTime = sentPoints,
        };
    }
}

/// <summary>All that somebody can bring into a battle.</summary>
/// <param name="Squad">The strongest preset.</param>
internal sealed record Army(
    List<ServerCharacterData> Heroes, List<ServerPetData> Pets, List<ServerArtifactData> Artifacts, OtherFormation Squad, SavedFormation Saved);
