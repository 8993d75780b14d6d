using Karvex.Data.Client;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Global;

/// <summary>
/// The records as the answers brought them, by reference: who changes one changes the store. A list that no answer has brought
/// yet is empty; a record that may be missing is null.
/// </summary>
public sealed partial class ServerDataStore
{
    // Account and sign-in
    public ServerPlatform platform = new();
    public ServerPlatformLink platformLink = new(); // The one used for this sign-in.
    public List<ServerPlatformLink> platformLinks = [];
    public string accessToken = ""; // Exactly as the sign-in answer gave it; never logged or stored.
    public ServerAccount account = new();
    public int prevAccountLevel; // Before the last level-up.
    public List<ServerAccountTitle> accountTitles = [];

    // Heroes and pets. The trial lists are the rosters that the trial dungeon lends.
    public List<ServerCharacterData> characters = [], trialCharacters = [];
    public List<ServerCharacterSkin> characterSkins = [];
    public List<ServerCharacterDiceStatus> characterDiceStatus = [];
    public List<ServerCharacterDiceStatus> changedCharacterDiceStatus = []; // Of the last roll.
    public List<ServerPetData> pets = [], trialPets = [];
    public List<ServerDrawnCharacter> drawnCharacters = []; // This and the next two: of the last summon.
    public List<ServerDrawnPet> drawnPets = [];
    public List<ServerArtifactData> drawnArtifacts = [];

    // Squads and presets
    public List<ServerBattleSquad> battleSquad = [];
    public List<ServerBattlePresetName> battlePresetNames = [];
    public List<ServerBattleModePreset> battleModePresets = [];
    public List<ServerBattleFormationArtifact> battleFormationArtifacts = [];
    public List<ServerBattleFormationPet> battleFormationPets = [];
    public int LastUpdateSquadFormationId; // The squad editor turns to the page of this slot, then puts it back to 0.

    // Equipment and goods
    public List<ServerArtifactData> artifacts = [], trialArtifacts = [];
    public List<ServerMasteryData> masteryData = [];
    public List<ServerExclusiveWeapon> exclusiveWeapons = [];
    public List<ServerInventoryRune> inventoryRune = [];
    public List<ServerCharacterWeaponRune> characterWeaponRunes = [];
    public List<ServerInventoryAccessory> inventoryAccessories = [];
    public List<ServerAccessoryOption> accessoryOptions = [];
    public List<ServerCharacterAccessory> characterAccessories = [];
    public List<ServerItemData> items = [];
    public List<ChangeHavingResult> changeHavingResults = []; // Of the last answer that changed something.

    // Stages
    public ServerStageBattle stageBattle = new(); // The ticket of the battle just started.
    public readonly ServerStageClearInfo stageClearInfo = new();
    public List<ServerBattleScene> battleScenes = [];
    public List<ServerStageRoundReward> stageRoundRewards = [];
    public List<ServerStageBattleMission> stageBattleMissions = [];
    public List<ServerStageBattleMission> newStageBattleMissions = []; // Changed by the last answer.
    public List<ServerBattleSceneStory> battleSceneStories = [];
    public List<ClientContentsOpen> openedContents = []; // Opened by the last stage result and not yet shown.
    public List<ServerTutorialProgress> tutorialProgresses = [];

    // Duels and formations
    public SavedFormation savedFormation = new(); // Of the mode asked last.
    public PvPOpponent? pvpOpponent;
    public OtherFormation otherFormation = new(); // This and the next four: of another player who is looked at.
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
    public int infiniteTowerBattleFloor; // Of the tower battle just started.
    public ServerBattleGround? battleGround;
    public ServerBattleGroundRankingInfo? battleGroundRankingInfo;
    public ServerPrevBattleGroundRanking? prevBattleGroundRanking;
    public int lastBattleGroundScore, prevBattleGroundBestScore; // Of the last run, and the best before it.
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
    public readonly List<ServerAttendanceReward> unseenAttendance = []; // Days whose calendar the player has not been shown yet.
    private readonly List<ChangeHavingResult> unseenPresents = []; // What those days have brought.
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
    public ServerGuild? guild; // Missing or with the id 0 when the player has none.
    public List<ServerGuildMember> guildMembers = [];
    public List<ServerGuildApplication> guildApplications = [];
    public List<ServerGuild> recommendGuilds = [];
    public List<ServerChatBlockUser> chatBlockUsers = []; // Their lines are hidden.
    public ServerOtherAccount otherAccount = new();
    public List<ServerHeroComment> heroCommentDataOrderTime = [], heroCommentDataOrderLike = [];
    public ServerHeroScore myHeroScore = new();
    public ServerHeroComment myHeroComment = new();
    public float avgHeroScore;
    public int totalHeroScoreEntry;

    // Mail, notices, red dots and battle power
    public List<ServerMailData> mails = [];
    public readonly Dictionary<long, ServerNoticeMessageData> noticeMessageDic = []; // By the end of the notice, Unix ms.
    public List<ServerNoticeData> serverNotices = [];
    public ServerMaintenance? serverMaintenance = new(); // As the last answer named it.
    public ServerContentsAlarm contentsAlarm = new();
    public List<ServerBattlePowerRanking> battlePowerRankings = [];
    public int myBattlePowerRank = int.MinValue; // Until a rank is known.
    public List<ServerBattlePowerInfo> battlePowerInfos = []; // As reported last.
}
