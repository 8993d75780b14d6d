
namespace Karvex.LocalServer.Players;

// The saved state of a player, split into chapters by what usually changes together. Only fields are saved. A field that an older
// account doesn't have yet keeps its initial value from here.

/// <summary>How the player signs in, and the player's name.</summary>
internal sealed class Identity
{
    public List<ServerPlatformLink> links = [];
    public string token = ""; // Hash of the valid token.
    public List<string> formerTokens = []; // Hashes of earlier tokens. Their clients are told about the new device.
    public string nickName = ""; // Empty until the account is created.
    public int language; // Platform language number at the last visit to the lobby.
    public bool isCritic; // Whether the player has scored a hero, or written or liked a comment.
}

internal sealed class Profile
{
    public ServerAccount account = new();
    public long lastSeen; // Unix milliseconds, like all times below.
    public long dailyReset; // When the daily values were last reset.
    public long runReset; // When the trial and the alchemist's cellar were last reset.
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

/// <summary>The formations saved for individual modes, in one record.</summary>
internal sealed class Formations
{
    public SavedFormation saved = new(); // Contains masteries only if an earlier version saved them.
    public Dictionary<int, int> squads = []; // The preset that each mode's formation was set up from, by mode.
}

internal sealed class Progress
{
    public List<ServerBattleScene> scenes = [];
    public List<ServerStageRoundReward> roundRewards = [];
    public List<ServerStageBattleMission> missions = [];
    public List<ServerBattleSceneStory> stories = [];
    public List<ServerTutorialProgress> tutorials = [];
}

/// <summary>The battle that has been started and not yet reported. There is at most one.</summary>
internal sealed class OpenBattle
{
    public BattleKind kind;
    public string token = "";
    public string entry = "";
    public EntryPurse purse; // The currency that the entry was paid with. The amount is in price.
    public int price;
    public bool isPaid; // Written by earlier versions, which didn't save purse and price.
    public int sceneId;
    public int difficulty;
    public int presetId;
    public int subId; // Floor, node, boss or rival, depending on the kind.
    public long started;
    public bool isEntryGone; // Whether the day's entries were renewed during a daily dungeon. Its end then uses up none.
}

/// <summary>The last battle report and its response, kept in case the response was lost. The next battle drops both.</summary>
internal sealed class Reported
{
    public string path = "";
    public byte[] report = [];
    public byte[] answer = [];
}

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
    public long periodicStart; // The player's first day of the event.
    public List<ServerEventAttendance> eventAttendances = [];
    public long lastAttendance;
}

internal sealed class Trade
{
    public List<ServerShopBuyCount> buyCounts = [];
    public List<ServerShopDailyProduct> dailyProducts = [];
    public List<ServerShopChapterClearReward> chapterRewards = [];
    public List<ServerShopOutbreakProduct> outbreakProducts = [];
    public List<ServerAdvertisementReward> adverts = [];
    public List<ServerSummonCount> summonCounts = [];
    public List<ServerCustomSummon> customSummons = [];
    public Dictionary<int, int> formerWishes = []; // The hero last drawn or wished for, by pickup.
    public int lastMailId;
    public List<ServerMailData> mails = [];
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
    public long travelsCounted; // travelsKept contains everything gathered up to this time.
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
    public long gotPoints; // When the player last received friendship points.
    public long leftGuild; // When the player last left a guild. Joining another one is refused that day.
    public int unfoughtBoss; // Id of the raid boss for whom the guild must refund an entry, or 0.
    public long raided; // When the player used up the day's raids, or joined the guild: new members can't raid on their first day.

    internal sealed class Friend
    {
        public ulong id;
        public long sentPoints; // When this player last sent the friend points.
        public long gotPoints; // When the friend last sent points. Only used for computer players.
    }
}

/// <summary>The player's scores and comments on heroes, visible to all players.</summary>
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
