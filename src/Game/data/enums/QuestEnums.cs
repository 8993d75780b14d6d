/*
 * Describes goals and the things that follow a calendar or season: quests, season passes,
 * attendance, collections and events. QuestEventType names what is counted, while QuestType and
 * QuestInitType separate the kind of quest from its reset period.
 */
namespace Karvex.Misc;

public enum QuestEventType
{
    StageClear = 1,
    PvPBattle = 2,
    DailyDungeonClear = 3,
    LoginGame = 4,
    SummonCharacter = 5,
    DailyQuestComplete = 6,
    WeeklyQuestComplete = 7,
    LevelUpCharacter = 8,
    PromotionCharacter = 9,
    ReachAccountLevel = 10,
    MonsterKill = 11,
    DiceCharacterStatus = 12,
    CollectCharacter = 13,
    CollectArtifact = 14,
    DrawArtifact = 15,
    BattleGroundClear = 16,
    InfiniteTowerClear = 17,
    EnhanceExclusiveWeapon = 18,
    AttendGuild = 19,
    SummonPet = 20,
    RewardDispatch = 21,
    EquipExclusiveWeaponRune = 22,
    ConquerStage = 23,
    ReachInfiniteTower = 24,
    SaveMoney = 25,
    MakeFriend = 26,
    CollectGuardian = 27,
    ReachPvPRanking = 28,
    ReachBattlePowerRank = 29,
    CollectAccessory = 30,
}

public enum QuestType
{
    None = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
    Achievement = 4,
    Guide = 5,
    Season = 6,
    Event = 7,
}

/// <summary>
/// Matches QuestType from 0 to 3 but not beyond: 4 is Eternal here and Achievement there. A cast
/// from QuestType would therefore work for daily, weekly and monthly quests and go wrong for the
/// others.
/// </summary>
public enum QuestInitType
{
    None = 0,
    Daily = 1,
    Weekly = 2,
    Monthly = 3,
    Eternal = 4,
}

public enum SeasonPassType
{
    None = 0,
    Season = 1,
    Stage = 2,
}

public enum SeasonPassTabType
{
    Reward = 0,
    Quest = 1,
}

public enum AttendanceType
{
    None = 0,
    Daily = 1,
    OpenEvent = 2,
    SpringEvent = 3,
}

public enum CollectionCategory
{
    Character = 1,
    Pet = 2,
}

public enum CollectionType
{
    Promotion = 1,
}

/// <summary>
/// PeriodicDailyQuest also exists in ContentsAlarmType, where it is 19 instead of 2.
/// </summary>
public enum GameEventType
{
    StageItemDrop = 1,
    PeriodicDailyQuest = 2,
    BossDungeon = 3,
    HeroDungeon = 4,
    ScarecrowDungeon = 5,
}
