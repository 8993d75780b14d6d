
namespace Karvex.LocalServer.Players;

// What is kept of a player, cut by what usually changes together. Only fields are saved; a new one starts as given here.

/// <summary>Who may sign in as this player.</summary>
internal sealed class Identity
{
    public List<ServerPlatformLink> links = [];
    public string token = ""; // Hash of the one that is valid.
    public List<string> formerTokens = []; // Hashes of the last ones before: who still uses one is told of the new device.
    public string nickName = ""; // Empty until the account is made.
    public int language; // A platform language number, as of the last visit to the lobby.
    public bool isCritic; // Has opinions about heroes.
}

internal sealed class Profile
{
    public ServerAccount account = new();
    public long lastSeen; // Unix ms, as all times below.
    public long dailyReset; // When the daily values last started anew.
    public long runReset; // When trial and alchemist's cellar last did.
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

/// <summary>Formations saved for a mode, all modes together.</summary>
internal sealed class Formations
{
    public SavedFormation saved = new(); // Without masteries, but for those of earlier versions.
    public Dictionary<int, int> squads = []; // By mode: the preset from which it was set up.
}

internal sealed class Progress
{
    public List<ServerBattleScene> scenes = [];
    public List<ServerStageRoundReward> roundRewards = [];
    public List<ServerStageBattleMission> missions = [];
    public List<ServerBattleSceneStory> stories = [];
    public List<ServerTutorialProgress> tutorials = [];
}

/// <summary>The one battle that has been started and not yet reported.</summary>
internal sealed class OpenBattle
{
    public BattleKind kind;
    public string token = "";
    public string entry = "";
    public EntryPurse purse; // What it was paid with, and how much of that.
    public int price;
    public bool isPaid; // Of an earlier version, which did not say how.
    public int sceneId;
    public int difficulty;
    public int presetId;
    public int subId; // Floor, node, boss or rival, by the kind.
    public long started;
    public bool isEntryGone; // With its day, before a daily dungeon had to pay with it.
}

/// <summary>The last report of a battle with its answer, which may have been lost on the way. The next battle drops both.</summary>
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
    public Dictionary<int, int> formerWishes = []; // By pickup: whom the player has last drawn or wished for.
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
    public long travelsCounted; // Until then what the travellers gathered stands in travelsKept.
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
    public long gotPoints; // When the player last got friendship points.
    public long leftGuild; // No new guild for a while.
    public int unfoughtBoss; // Whose raid the guild is to give back.
    public long raided; // When the last raid of a day was begun, or the player joined: the first day has none.

    internal sealed class Friend
    {
        public ulong id;
        public long sentPoints; // When this player last sent the friend points.
        public long gotPoints; // When a friend whom the server plays last sent some.
    }
}

/// <summary>What the player thinks of heroes, for all to read.</summary>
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
