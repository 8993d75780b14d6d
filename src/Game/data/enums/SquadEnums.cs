namespace Karvex.Misc;

/// <summary>The mode for which a squad is selected, edited or shown.</summary>
public enum PresetBattleMode
{
    None = 0,
    EditSquad = 1,
    Stage = 2,
    GoldDungeon = 3,
    CharacterDiceDungeon = 4,
    ExclusiveWeaponDungeon = 5,
    InfiniteTower = 6,
    BattleGround = 7,
    PvPInfo = 8,
    PvPSetFormation = 9,
    PvPRankingOther = 10,
    GuildRaid1 = 11,
    StageTotalWar = 12,
    PvPTotalWar = 13,
    AlchemistDungeon = 14,
    GuildRaid2 = 15,
    Trial = 16,
}

/// <summary>The formations that the server keeps separately from the presets.</summary>
public enum SavedFormationBattleMode
{
    None = 0,
    PvP_Normal = 1,
    InfiniteTower = 2,
    GuildRaid1 = 10,
    GuildRaid2 = 11,
    PvP_TotalWar = 20,
    PvP_TotalWar2 = 21,
    GoldDungeon = 101,
    CharacterDiceDungeon = 102,
    ExclusiveWeaponDungeon = 103,
}

/// <summary>The type of window in which a squad page is shown.</summary>
public enum EditSquadPagePlace
{
    Normal = 1,
    StageEnter = 2,
    PvP = 3,
    PvPRanking = 4,
    BattlePowerRanking = 5,
    StageTotalWar = 6,
    AlchemistDungeon = 7,
    EventBossDungeon = 8,
    Trial = 9,
    InfiniteTower = 10,
    BattleGround = 11,
}
