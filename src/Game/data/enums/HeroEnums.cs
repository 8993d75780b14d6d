/*
 * Classifies heroes by class, synergy, attack, draw tier and dice grade, and dialog lines by
 * speaker.
 */
namespace Karvex.Data.Client;

/// <summary>
/// Several names recur in SynergyType with other numbers: Warrior is 1 here and 15 there. Convert
/// by name, because a cast of Warrior would give Calm.
/// </summary>
public enum CharacterClassType
{
    Warrior = 1,
    Healer = 2,
    Knight = 3,
    Assassin = 4,
    Archer = 5,
    Magician = 6,
    SpearMan = 7,
}

public enum CharacterGrowthTargetType
{
    Ally = 0,
    Monster = 1,
}

/// <summary>The shape of a range on the board.</summary>
public enum AttackRangeType
{
    Cross = 1,
    Square = 2,
}

public enum BattleAttackType
{
    None = 0,
    Melee = 1,
    Range = 2,
}

public enum SynergyType
{
    None = 0,
    Calm = 1,
    Affection = 2,
    Wild = 3,
    Struggle = 4,
    Brave = 5,
    Cruelty = 6,
    Mercilessness = 7,
    Encouraging = 8,
    Potential = 9,
    Magician = 10,
    Healer = 11,
    Sharpshooter = 12,
    AttackDog = 13,
    Knight = 14,
    Warrior = 15,
    Assassin = 16,
    SwordMan = 17,
    Orc = 18,
    Archer = 19,
    Sniper = 20,
}

/// <summary>
/// Counts from Common = 0, so an unset field reads as Common. In RuneGrade, Common is 1.
/// </summary>
public enum CharacterDiceGrade
{
    Common = 0,
    Uncommon = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
}

public enum CharacterDrawType
{
    Bronze = 1,
    Silver = 2,
    Gold = 3,
}

public enum DialogSpeakerType
{
    Commentary = 1,
    Left = 2,
    Right = 3,
}
