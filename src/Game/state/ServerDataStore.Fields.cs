using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

/// <summary>The records from the server's responses. They are stored by reference, so changing a record changes the store.</summary>
public sealed partial class ServerDataStore
{
    // Account and sign-in
    public ServerPlatform platform = new();
    public ServerPlatformLink platformLink = new(); // The link that was used for this sign-in.
    public List<ServerPlatformLink> platformLinks = [];
    public string accessToken = ""; // Exactly as received. Must never be logged or saved.
    public ServerAccount account = new();
    public int prevAccountLevel; // The level before the last level-up.
    public List<ServerAccountTitle> accountTitles = [];

    // Heroes and pets. The trial lists contain what the trial dungeon lends to the player.
    public List<ServerCharacterData> characters = [], trialCharacters = [];
    public List<ServerCharacterSkin> characterSkins = [];
    public List<ServerCharacterDiceStatus> characterDiceStatus = [];
    public List<ServerCharacterDiceStatus> changedCharacterDiceStatus = []; // The stats from the last roll.
    public List<ServerPetData> pets = [], trialPets = [];
    public List<ServerDrawnCharacter> drawnCharacters = []; // The results of the last summon, like the next two lists.
    public List<ServerDrawnPet> drawnPets = [];
    public List<ServerArtifactData> drawnArtifacts = [];

    // Squads and presets
    public List<ServerBattleSquad> battleSquad = [];
    public List<ServerBattlePresetName> battlePresetNames = [];
    public List<ServerBattleModePreset> battleModePresets = [];
    public List<ServerBattleFormationArtifact> battleFormationArtifacts = [];
    public List<ServerBattleFormationPet> battleFormationPets = [];
    public int LastUpdateSquadFormationId; // The slot that changed last. The squad editor shows its page, then resets this to 0.

    // Equipment and items
    public List<ServerArtifactData> artifacts = [], trialArtifacts = [];
    public List<ServerMasteryData> masteryData = [];
    public List<ServerExclusiveWeapon> exclusiveWeapons = [];
    public List<ServerInventoryRune> inventoryRune = [];
    public List<ServerCharacterWeaponRune> characterWeaponRunes = [];
    public List<ServerInventoryAccessory> inventoryAccessories = [];
    public List<ServerAccessoryOption> accessoryOptions = [];
    public List<ServerCharacterAccessory> characterAccessories = [];
    public List<ServerItemData> items = [];
    public List<ChangeHavingResult> changeHavingResults = []; // The latest changes, for the windows that show rewards.

    // Stages
    public ServerStageBattle stageBattle = new(); // The last battle that was started, except duels and guild raids.
    public readonly ServerStageClearInfo stageClearInfo = new();
    public List<ServerBattleScene> battleScenes = [];
    public List<ServerStageRoundReward> stageRoundRewards = [];
    public List<ServerStageBattleMission> stageBattleMissions = [];
    public List<ServerStageBattleMission> newStageBattleMissions = []; // The missions that the last response has changed.
    public List<ServerBattleSceneStory> battleSceneStories = [];
    public List<ClientContentsOpen> openedContents = []; // Unlocked by the last stage result and not shown to the player yet.
    public List<ServerTutorialProgress> tutorialProgresses = [];

    // Duels and formations
    public SavedFormation savedFormation = new(); // From the last response that contained formations.
    public PvPOpponent? pvpOpponent;
    public OtherFormation otherFormation = new(); // The data of another player whose squad is shown, like the next four members.
    public SavedFormation pvpOtherFormation = new();
    public List<ServerCharacterData> otherCharacters = [];
    public List<ServerArtifactData> otherArtifacts = [];
    public List<ServerPetData> otherPets = [];
    public List<ServerPvPStatus> pvpStatus = [];
    public List<ServerPvPState> pvpStates = [];
    public readonly PvPResultInfo pvpResultInfo = new();
    public int myPvPRanking;
    public List<ServerPvpRankerInfo> pvpRankerInfos = [];
    public List<ServerPvpRankerScore> pvpRankerScores = [];
    public List<ServerPvPRecentRecord> pvpRecentRecords = [];
    public List<ServerPrevPvPStatus> prevPvPStatuses = [];

    // Other modes
    public List<ServerDailyDungeon> dailyDungeons = [];
    public ServerInfiniteTower infiniteTower = new();
    public int infiniteTowerBattleFloor; // The floor of the tower battle that was started last.
    public ServerBattleGround? battleGround;
    public ServerBattleGroundRankingInfo? battleGroundRankingInfo;
    public ServerPrevBattleGroundRanking? prevBattleGroundRanking;
    public int lastBattleGroundScore, prevBattleGroundBestScore; // The score of the last battle, and the previous best score.
    public List<ServerGuildRaid> guildRaids = [];
    public List<ServerGuildMemberRaid> guildMemberRaids = [];
    public int lastGuildRaidDamage;
    public List<ServerGuildRaidRanking> guildRaidRanking = [];
    public ServerEventBossDungeon eventBossDungeon = new();
    public ServerAlchemistDungeon alchemistDungeon = new();
    public List<ServerAlchemistDungeonFormation> alchemistDungeonFormations = [];
    public List<ServerAlchemistDungeonBuff> alchemistDungeonBuffs = [];
    public List<ServerAlchemistDungeonDrawnBuff> alchemistDungeonDrawnBuffs = [];
    public ServerTrialDungeon trialDungeon = new();
    public List<ServerTrialInfo> trialInfos = [];
    public ServerDispatch? dispatch;
    public List<ServerDispatchCharacter> dispatchCharacters = [];

    // Quests, events, shop and summons
    public List<ServerQuestData> quests = [], periodicQuests = [];
    public List<ServerAchievement> achievements = [];
    public List<ServerSeasonPassQuest> seasonPassQuests = [];
    public List<ServerSeasonPassReward> seasonPassRewards = [];
    public List<ServerEventAttendance> eventAttendances = [];
    public readonly List<ServerAttendanceReward> unseenAttendance = []; // Days that the player hasn't seen in the attendance calendars yet.
    private readonly List<ChangeHavingResult> unseenPresents = []; // The rewards for unseenAttendance.
    public List<ServerCollectionReward> collectingBookReward = [];
    public List<ServerCharacterStoryReward> characterStoryRewards = [];
    public List<ServerShopBuyCount> shopBuyCounts = [];
    public List<ServerShopDailyProduct> shopDailyProducts = [];
    public List<ServerShopChapterClearReward> shopChapterClearRewards = [];
    public List<ServerShopOutbreakProduct> shopOutbreakProducts = [];
    public List<ServerAdvertisementReward> advertisementRewards = [];
    public List<ServerSummonCount> summonCounts = [];
    public List<ClientPickupRotation> summonPickupRotation = [];
    public List<ServerCustomSummon> customSummons = [];

    // Other players
    public List<ServerFriendInfo> friendList = [], meInOthersList = [], recommendedFriendList = [], foundFriendList = [];
    public List<ServerFriendInfo> friendRequestList = [], receivedFriendRequestList = [];
    public ServerGuild? guild; // Null or with the id 0 if the player has no guild.
    public List<ServerGuildMember> guildMembers = [];
    public List<ServerGuildApplication> guildApplications = [];
    public List<ServerGuild> recommendGuilds = [];
    public List<ServerChatBlockUser> chatBlockUsers = []; // Players whose chat messages are hidden.
    public ServerOtherAccount otherAccount = new();
    public List<ServerHeroComment> heroCommentDataOrderTime = [], heroCommentDataOrderLike = [];
    public ServerHeroScore myHeroScore = new();
    public ServerHeroComment myHeroComment = new();
    public float avgHeroScore;
    public int totalHeroScoreEntry;

    // Mail, notices, notification dots and battle power
    public List<ServerMailData> mails = [];
    public readonly Dictionary<long, ServerNoticeMessageData> noticeMessageDic = []; // Key: the notice's end, Unix time in ms.
    public List<ServerNoticeData> serverNotices = [];
    public ServerMaintenance? serverMaintenance = new(); // The maintenance period from the last response.
    public ServerContentsAlarm contentsAlarm = new();
    public List<ServerBattlePowerRanking> battlePowerRankings = [];
    public int myBattlePowerRank = int.MinValue; // int.MinValue means that the rank isn't known yet.
    public List<ServerBattlePowerInfo> battlePowerInfos = []; // The values that were last reported to the server.
}
