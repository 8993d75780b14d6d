namespace Karvex.Misc;

/// <summary>The type of a battle scene.</summary>
public enum SceneType
{
    None = 0,
    Stage = 1,
    DailyDungeon = 2,
    PvPFormation = 3,
    PvPBattleNormal = 4,
    InfiniteTower = 5,
    BattleGround = 6,
    InfiniteTowerFormation = 7,
    GuildRaidBoss = 8,
    GuildRaidBossFormation = 9,
    DailyDungeonFormation = 10,
    EventBossDungeon = 11,
    Tutorial = 12,
    PvPTotalWarFormation = 13,
    PvPBattleTotalWar = 14,
    EventHeroDungeon = 15,
    AlchemistDungeon = 16,
    TrialDungeon = 17,
    EventScarecrowDungeon = 18,
}

/// <summary>The price of starting a battle: a currency, or one of a limited number of attempts.</summary>
public enum EntryPayment
{
    /// <summary>Starting the battle costs nothing. In some modes, a victory uses up one of the day's attempts.</summary>
    None = 0,
    EntrancePoints = 1,
    BattleGround = 2,

    /// <summary>The squad's remaining battles in the alchemist's dungeon.</summary>
    AlchemistDungeon = 3,
    GuildRaid = 4,
    Duel = 5,

    /// <summary>Gems for an additional duel after the free duels of the day.</summary>
    ExtraDuel = 6,
}

public enum WorldDifficulty
{
    None = 0,
    Normal = 1,
    Hard = 2,
    VeryHard = 3,
    Hell1 = 4,
    Hell2 = 5,
    Hell3 = 6,
    Hell4 = 7,
    Hell5 = 8,
}

/// <summary>The battle modes that the window <c>UIBattleModeWindow</c> offers.</summary>
public enum BattleMode
{
    Stage = 0,
    DailyDungeon = 1,
    InfiniteTower = 2,
    Trial = 3,
    BattleGround = 4,
    AlchemistDungeon = 5,
}

public enum DailyDungeonType
{
    None = 0,
    GoldDungeon = 1,
    CharacterDiceDungeon = 2,
    ExclusiveWeaponDungeon = 3,
    BattleGround = 4,
}

public enum AlchemistDifficultyType
{
    Normal = 1,
    Hard = 2,
    VeryHard = 3,
    Hell1 = 4,
    Hell2 = 5,
    Hell3 = 6,
}

public enum PvPType
{
    None = 0,
    Normal = 1,
    TotalWar = 2,
}

public enum SceneDropType
{
    Normal = 0,
    ExclusiveWeaponRune = 1,
}
