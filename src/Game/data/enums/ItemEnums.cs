/*
 * Classifies inventory items, runes and accessories by type and grade.
 */
namespace Karvex.Misc;

public enum ItemType
{
    None = 0,
    CharacterPromotionMaterial = 1,
    EnhanceExclusiveWeapon = 2,
    CharacterStatusDice = 3,
    ArtifactDrawMaterial = 4,
    ArtifactEnhanceMaterial = 5,
    SeasonPassQuestReward = 6,
    CharacterSummonTicket = 7,
    SkinTicket = 8,
    PvPCoin = 9,
    CharacterSummonPickupTicket = 10,
    DispatchTreasure = 11,
    RuneDisassembleMaterial = 12,
    SweepTicket = 13,
    PetSummonTicket = 14,
    PetSummonPickupTicket = 15,
    GuildCoin = 16,
    EventItem = 17,
    StageTreasure = 18,
    CharacterMasterCard = 19,
    AlchemistMaterial = 20,
    LegendRuneDisassembleMaterial = 21,
    AdvancedAlchemistMaterial = 22,
    CharacterCustomSummonTicket = 23,
    InitCharacterCustomSummonTicket = 24,
    PetCustomSummonTicket = 25,
}

/// <summary>
/// This scale differs from RuneGrade and AccessoryGrade although some names match: Rare is 4 here
/// and 3 there, while Legend is 5 in all three. Compare grades within one enum.
/// </summary>
public enum ItemGrade
{
    Normal = 1,
    Superior = 2,
    Magic = 3,
    Rare = 4,
    Legend = 5,
}

public enum RuneGrade
{
    None = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Epic = 4,
    Legend = 5,
}

public enum AccessoryType
{
    Necklace = 1,
    Ring = 2,
    Earring = 3,
}

/// <summary>
/// Has the same names and numbers as RuneGrade, with None = 0 for an unset grade, which ItemGrade
/// lacks.
/// </summary>
public enum AccessoryGrade
{
    None = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Epic = 4,
    Legend = 5,
}
