namespace Karvex.Misc;

/// <summary>The types of numbers and words that float up from a unit.</summary>
public enum DamageFloatType
{
    None = 0,
    PhysicalDamage = 1,
    MagicalDamage = 2,
    PhysicalCritical = 3,
    MagicalCritical = 4,
    Block = 5,
    Miss = 6,
    Dodge = 7,
}

public enum PlayerTargetPositionType
{
    EffectPoint = 1,
    TargetPosition = 2,
}

public enum BattleItemType
{
    Equipment = 0,
    SummonTicket = 1,
    GradeTicket = 2,
}

public enum BattleRouletteItemType
{
    CharacterStatus = 1,
    BattleGold = 2,
    StageShopProduct = 3,
}

public enum StageRoundType
{
    Battle = 0,
    RandomItem = 1,
    NormalShop = 2,
    SelectItem = 3,
    Roulette = 4,
    Boss = 5,
}

public enum StageShopProductType
{
    SummonTicket = 0,
    ExpandSquadCapacity = 1,
    FreeRefreshCharacter = 2,
    BattleEquipment = 3,
    LifeCount = 4,
    RandomIncreaseGrade = 5,
    GradeTicket = 6,
    PetSkillCount = 7,
}

public enum StageShopCategory
{
    Normal = 0,
}

public enum StageBattleMode
{
    NormalMode = 1,
    TwoXMode = 2,
    TotalWarMode = 3,
}

public enum StageBattleMissionType
{
    NoDeathRound = 1,
    NoUseEquipment = 2,
    NoUseGuardian = 3,
}

/// <summary>The origin of a unit on the board, which determines where its stats and gear are looked up.</summary>
public enum BattleSpawnType
{
    Npc = 0,
    OwnPlayer = 1,
    PvPOpponent = 2,
    PvPFormation = 3,
    PvPOtherFormation = 4,
}
