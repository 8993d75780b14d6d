/*
 * Names the choices and states of the screens outside battle: sign-in, unlocked features, terms,
 * menus, chat, guild, friends and notification dots. The enums are independent of one another, so
 * equal names can have different numbers.
 */
namespace Karvex.Misc;

/// <summary>The way in which the player signed in.</summary>
public enum PlatformType
{
    NONE = 0,
    GUEST = 1,
    GOOGLE = 2,
    FACEBOOK = 3,
    PC = 4,
    ZORV = 5,
    APPLE = 6,
    SIGNIN_APPLE = 7,
}

/// <summary>Game features, such as modes, that are unlocked as the player advances.</summary>
public enum ContentsOpenType
{
    None = 0,
    SummonCharacter = 1,
    DailyDungeon = 2,
    InfiniteTower = 3,
    PvP = 4,
    BattleGround = 5,
    WillBeUpdated = 6,
    OfflineMode = 7,
    StageHard = 8,
    StageVeryHard = 9,
    StageHell1 = 10,
    StageHell2 = 11,
    StageHell3 = 12,
    /// <summary>
    /// Lies between the hell stages, so their numbers aren't consecutive: StageHell1 + 3 is 13,
    /// which is TwoXMode and not StageHell4. WorldDifficulty does number Hell1 to Hell5 without
    /// gaps, so map between the two case by case instead of adding an offset.
    /// </summary>
    TwoXMode = 13,
    StageHell4 = 14,
    StageTotalWar = 15,
    StageHell5 = 16,
    AlchemistDungeon = 17,
    TrialDungeon = 18,
}

/// <summary>The terms and permissions that a new player is asked to accept.</summary>
public enum TermOfUseType
{
    None = 0,
    TermOfUse = 1,
    PrivatePolicy = 2,
    NightAlarm = 3,
}

public enum MainSubMenuType
{
    CollectBook = 1,
    Friend = 2,
    Community = 3,
    Attendance = 4,
    Notice = 5,
    SeasonPass = 6,
}

public enum LobbyBannerType
{
    None = 0,
    Shop = 1,
    DropEvent = 2,
}

public enum GuildEmblemImageType
{
    Pattern = 0,
    Background = 1,
}

/// <summary>
/// Numbers rise from the leader to ordinary members, so a smaller number stands for a higher
/// position.
/// </summary>
public enum GuildPositionType
{
    Guild_Leader = 1,
    Guild_Aide = 2,
    Guild_Guard = 3,
    Guild_Veteran = 4,
    Guild_Normal = 5,
}

public enum SoundVolumeType
{
    Background = 1,
    Effect = 2,
}

public enum ChatTabType
{
    Normal = 0,
    Guild = 1,
}

public enum GuildJoinTabType
{
    GuildJoin = 0,
    GuildCreate = 1,
}

/// <summary>
/// Starts at 1, unlike ChatTabType and GuildJoinTabType, so subtract 1 before using a value as a
/// zero-based index.
/// </summary>
public enum GuildMemberTabTye
{
    GuildMemberTab_GuildMember = 1,
    GuildMemberTab_Application = 2,
}

public enum RankingTabType
{
    SquadBattlePower = 1,
}

/// <summary>The tabs of the friends window.</summary>
public enum FriendDisplayCategory
{
    None = 0,
    FriendList = 1,
    RecommendedFriends = 2,
    FriendRequests = 3, // Requests sent by the player.
    ReceivedFriendRequests = 4,
    FindFriend = 5,
}

/// <summary>The types of notification dots.</summary>
public enum ContentsAlarmType
{
    None = 0,
    Quest = 1,
    Mail = 2,
    Squad = 3,
    PvP = 4,
    Battle = 5,
    DailyDungeon = 6,
    CollectBook = 7,
    CollectBookCharacter = 8,
    CollectBookPet = 9,
    SubMenu = 10,
    SeasonPass = 11,
    Dispatch = 12,
    PvPEntrance = 13,
    /// <summary>
    /// The numbers don't follow ContentsOpenType: BattleGround is 14 here and 5 there.
    /// </summary>
    BattleGround = 14,
    BattleGroundEntrance = 15,
    Shop = 16,
    ShopFreeProduct = 17,
    EventShop = 18,
    PeriodicDailyQuest = 19,
    Stage = 20,
    Artifact = 21,
    OfflineMode = 22,
    Guild = 23,
    GuildRaid = 24,
    AccountTitle = 25,
    PvPEntranceNormal = 26,
    PvPEntranceTotalWar = 27,
    CharacterStory = 28,
}
