
namespace Karvex.LocalServer.Players;

// The saved state of a player, divided into chapters: classes for data that usually changes together. Only fields are saved. Fields that are missing
// in older accounts keep their initial value.

/// <summary>The player's name and ways to sign in.</summary>
internal sealed class Identity
{
    public List<ServerPlatformLink> links = [];
    public string token = ""; // Hash of the valid token.
    public List<string> formerTokens = []; // Hashes of earlier tokens. Clients that still use them are told about the new device.
    public string nickName = ""; // Empty until the account is created.
    public int language; // The client's language, as a value of SystemLanguage.
    public bool isBlocked; // Whether the player can't sign in. Only set by the server's operator, as docs/support.md describes.
    public bool isCritic; // Whether the player has rated a hero, or written or liked a comment.
    public string release = ""; // The server's release at the last sign-in. Earlier servers didn't save it.
}

internal sealed class Profile
{
    public ServerAccount account = new();
    public long lastSeen; // Unix milliseconds, like all times below.
    public long dailyReset; // The last reset of the daily values.
    public long runReset; // The last reset of the trial and the alchemist's dungeon.
    public List<ServerBattlePowerInfo> battlePowers = [];
    public List<ServerAccountTitle> titles = [];
}

internal sealed class Roster
{
    public List<ServerCharacterData> characters = [];
    public List<ServerCharacterDiceStatus> diceStatus = [];
    public List<ServerCharacterSkin> skins = [];
    public List<ServerCharacterStoryReward> storyRewards = [];
    public List<ServerExclusiveWeapon> weapons = [];
    public List<ServerPetData> pets = [];
    public List<ServerArtifactData> artifacts = [];
    public List<ServerCollectionReward> collectionRewards = [];
}

internal sealed class Pack
{
    public List<ServerItemData> items = [];
}

internal sealed class Gear
{
    public ulong lastUid;
    public List<ServerInventoryRune> runes = [];
    public List<ServerCharacterWeaponRune> sockets = [];
    public List<ServerInventoryAccessory> accessories = [];
    public List<ServerAccessoryOption> options = [];
    public List<ServerCharacterAccessory> worn = [];
}

internal sealed class Squads
{
    public List<ServerBattleSquad> members = [];
    public List<ServerBattleFormationArtifact> artifacts = [];
    public List<ServerBattleFormationPet> pets = [];
    public List<ServerMasteryData> mastery = [];
    public List<ServerBattlePresetName> names = [];
    public List<ServerBattleModePreset> modePresets = [];
}

/// <summary>The formations (where each hero stands) that the player has saved, one for each mode.</summary>
internal sealed class Formations
{
    public SavedFormation saved = new(); // Contains masteries only if an earlier version saved them.
    public Dictionary<int, int> squads = []; // The id of the preset from which each formation was set up, by mode.
}

internal sealed class Progress
{
    public List<ServerBattleScene> scenes = [];
    public List<ServerStageRoundReward> roundRewards = [];
    public List<ServerStageBattleMission> missions = [];
    public List<ServerBattleSceneStory> stories = [];
    public List<ServerTutorialProgress> tutorials = [];
}

/// <summary>The battle that the player has started but not yet reported. There is at most one.</summary>
internal sealed class OpenBattle
{
    public BattleKind kind;
    public string token = "";
    public string entry = "";
    public EntryPayment purse; // The currency that the battle was paid with. The amount is in price.
    public int price;
    public bool isPaid; // Written by earlier versions, which didn't save purse and price.
    public int sceneId;
    public int difficulty;
    public int presetId;
    public int subId; // The id of the floor, room, boss or opponent, depending on the kind.
    public long started;
    public bool isEntryGone; // Whether the daily attempts were refilled during this battle. If so, the battle uses up none.
}

/// <summary>The last battle report and its response, kept until the next battle starts, in case the response was lost.</summary>
internal sealed class Reported
{
    public string path = "";
    public byte[] report = [];
    public byte[] answer = [];
}

/// <summary>The kinds of battles. Add new kinds at the end, because accounts contain the numbers.</summary>
internal enum BattleKind
{
    None, Stage, DailyDungeon, EventDungeon, BattleGround, AlchemistDungeon, TrialDungeon, InfiniteTower, PvP, TotalWar, GuildRaid,
}

internal sealed class Tasks
{
    public List<ServerQuestData> quests = [];
    public List<ServerAchievement> achievements = [];
    public List<ServerSeasonPassQuest> passQuests = [];
    public List<ServerSeasonPassReward> passRewards = [];
    public List<ServerQuestData> periodicQuests = [];
    public long periodicStart; // The time at which the daily quest event last began for the player.
    public List<ServerEventAttendance> eventAttendances = [];
    public Dictionary<AttendanceType, long> eventStarts = []; // The start of the last event of each type that the player has attended.
    public long lastAttendance;
}

internal sealed class Trade
{
    public List<ServerShopBuyCount> buyCounts = [];
    public List<ServerShopDailyProduct> dailyProducts = [];
    public List<Parcel> parcels = []; // The contents of the daily mails that belong to dailyProducts.
    public List<ServerShopChapterClearReward> chapterRewards = [];
    public List<ServerShopOutbreakProduct> outbreakProducts = [];
    public List<ServerAdvertisementReward> adverts = [];
    public List<ServerSummonCount> summonCounts = [];
    public List<ServerCustomSummon> customSummons = [];
    public Dictionary<int, int> formerWishes = []; // The featured hero or pet at the last summon, or the last cleared choice, by pickup id.
    public int lastMailId;
    public List<ServerMailData> mails = [];

    internal sealed class Parcel
    {
        public int productId;
        public string title = ""; // A text key.
        public RewardType type;
        public int id;
        public int count;
    }
}

internal sealed class Modes
{
    public List<ServerDailyDungeon> dailyDungeons = [];
    public ServerInfiniteTower tower = new();
    public ServerAlchemistDungeon alchemist = new();
    public List<ServerAlchemistDungeonFormation> alchemistFormations = [];
    public List<ServerAlchemistDungeonBuff> alchemistBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistOffers = [];
    public ServerTrialDungeon trial = new();
    public List<ServerEventBossDungeon> eventDungeons = [];
    public ServerBattleGround battleGround = new();
    public ServerPrevBattleGroundRanking battleGroundBefore = new() { reward = true };
    public ServerDispatch dispatch = new() { level = 1 };
    public List<ServerDispatchCharacter> dispatchCharacters = [];
    public List<Gathered> travelsKept = [];
    public long travelsCounted; // The time up to which travelsKept contains what dispatched heroes have found.
    public List<ServerPvPStatus> pvp = [];
    public List<ServerPvPRecentRecord> pvpRecords = [];
    public List<ServerPrevPvPStatus> pvpBefore = [];

    internal sealed class Gathered
    {
        public RewardType type;
        public int id;
        public double amount;
    }
}

internal sealed class Contacts
{
    public List<Friend> friends = [];
    public List<ulong> requested = [];
    public List<ulong> received = [];
    public List<ulong> blocked = [];
    public long gotPoints; // The time at which the player last received friendship points.
    public long leftGuild; // The time at which the player last left a guild. On that day, the player can't join a guild.
    public int unfoughtBoss; // Id of the raid boss for which the player must get an attempt back, or 0.
    public long raided; // The time at which the player ran out of raids for that day, by using up the last one or by joining a guild.

    internal sealed class Friend
    {
        public ulong id;
        public long sentPoints; // The time at which this player last sent points to the friend.
        public long gotPoints; // The time at which the friend last sent points. Only set for computer players.
    }
}

/// <summary>
/// The player's ratings of heroes, comments on heroes, and likes for comments. Other players see the comments, the average ratings and the
/// number of likes.
/// </summary>
internal sealed class Opinions
{
    public List<ServerHeroScore> scores = [];
    public List<ServerHeroComment> comments = [];
    public List<Like> likes = [];

    internal sealed class Like
    {
        public int accountId; // The comment's author.
        public int characterId;
    }
}
