/*
 * Names the effects of accessories and artifacts and the tiers of artifact draws.
 */
namespace Karvex.Data.Client;

public enum AccessoryEffectType
{
    StatusType = 1,
    Skill = 2,
}

public enum ArtifactDrawType
{
    Bronze = 1,
    Silver = 2,
    Gold = 3,
}

/// <summary>
/// Skill is 5 here but 2 in AccessoryEffectType, so the numbers aren't interchangeable.
/// </summary>
public enum ArtifactEffectType
{
    None = 0,
    StatusType = 1,
    Active = 2,
    CharacterSkill = 3,
    StatusEffect = 4,
    Skill = 5,
    MapSkill = 6,
    FreeRefreshChance = 7,
    IncreaseAttackSpeedStage = 8,
    ApplyEffectNoAroundAlly = 9,
    Scarecrow = 10,
    BattleGradeDamageIncrease = 11,
    SynergyCountPowerUp = 12,
}
