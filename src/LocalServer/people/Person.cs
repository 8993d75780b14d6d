using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.People;

/// <summary>A player as others see it, whether somebody plays or the server does.</summary>
internal sealed class Person
{
    public required int Id { get; init; }
    public required string Name { get; init; }
    public int Exp { get; init; }
    public int PortraitId { get; init; }
    public int FaceId { get; init; } // A hero.
    public int TitleId { get; init; }
    public string Greeting { get; init; } = ""; // The key of a text for one whom the server plays.
    public long LastSeen { get; init; }
    public int GuildId { get; set; }

    /// <summary>That of the strongest preset.</summary>
    public ServerBattlePowerInfo BattlePower { get; init; } = new();
    public List<ServerCharacterData> Heroes { get; init; } = [];
    public List<ServerPetData> Pets { get; init; } = [];
    public List<ServerArtifactData> Artifacts { get; init; } = [];
    public OtherFormation Squad { get; init; } = new();
    public SavedFormation Saved { get; init; } = new();
    public Dictionary<PvPType, int> Scores { get; init; } = [];

    /// <summary>Only for requests that run alone.</summary>
    public static Person Of(Player player)
    {
        var (account, strongest) = (player.Account, player.Profile.battlePowers.MaxBy(one => one.battlePower));
        var preset = strongest?.presetId ?? 1;
        return new Person
        {
            Id = player.Id,
            Name = account.nickName,
            Exp = account.exp,
            PortraitId = account.profilePortraitId,
            FaceId = account.representCharacterId,
            TitleId = account.accountTitleId,
            Greeting = account.greeting,
            LastSeen = player.Profile.lastSeen,
            GuildId = account.guildId,
            BattlePower = strongest ?? new() { presetId = preset },
            Heroes = player.Roster.characters,
            Pets = player.Roster.pets,
            Artifacts = player.Roster.artifacts,
            Squad = SquadOf(player, preset),
            Saved = player.Formations.saved,
            Scores = player.Modes.pvp.ToDictionary(one => (PvPType)one.pvpType, one => one.score),
        };
    }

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
            lastLoginTime = LastSeen,
            guildId = GuildId,
            guildName = guild.name,
            emblemInfo = guild.emblemInfo,
            sendFriendshipPointTime = sentPoints,
        };
    }
}
