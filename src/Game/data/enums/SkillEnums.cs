/*
 * Describes how a skill is executed, when it is cast and whom its projectiles can hit. Choosing
 * the targets is a separate matter, for which SkillTargetType has the rules.
 */
namespace Karvex.Data.Client;

/// <summary>The type of a skill, which determines the class that executes it.</summary>
public enum SkillType
{
    None = 0,
    StatusEffect = 1,
    StatusEffectProjectile = 2,
    ProjectileOwnerPosition = 3,
    ProjectileTargetPosition = 4,
    ProjectileTarget = 5,
    ProjectileTargetMultiDirection = 6,
    ProjectileTargetFiveDirection = 7,
    ProjectileOwnerFollow = 8,
    ProjectileAheadPosition = 9,
    Heal = 10,
    RecoveryMp = 11,
    ProjectileTargetDirection = 12,
    HealClosestAlly = 13,
    TeleportTarget = 14,
    TeleportTargetRear = 15,
    NormalDamage = 16,
    NormalDamageProjectile = 17,
    WheelWind = 18,
    TeleportTargetAttack = 19,
    SummonCharacter = 20,
    ProjectileSpecificPosition = 21,
    DuplicateCharacter = 22,
    StandingFire = 23,
    ChargePosition = 24,
    ChargePositionReturn = 25,
    ProjectileMoveTargetPosition = 26,
    TeleportNoEnemyAround = 27,
    StandInPlaceDuration = 28,
    ProjectileThreeBoomerang = 29,
    ProjectileAttackDirection = 30,
    PhantomReturn = 31,
}

/// <summary>
/// Shares names with SkillTargetType but not their numbers: FarthestPlayer is 16 here and 8 there,
/// and LowestHpPercentNoFullHp is 15 here and 7 there. A condition can't be cast to the target rule
/// of the same name.
/// </summary>
public enum SkillCastCondition
{
    None = 0,
    InAttackRange = 1,
    InAttackRangeCross = 2,
    InSkillRange = 3,
    InSkillRangeExceptMe = 4,
    UseSkill = 5,
    KillEnemy = 6,
    AllyKillEnemy = 7,
    Died = 8,
    BelowHpZero = 9,
    NormalAttack = 10,
    CriticalDamage = 11,
    TargetHpBelowPercent = 12,
    TargetDamaged = 13,
    BelowHpPercent = 14,
    LowestHpPercentNoFullHp = 15,
    FarthestPlayer = 16,
    ClosestPlayer = 17,
    LowestHpPercentNode = 18,
    AttackShield = 19,
    FarthestPlayerMovableNode = 20,
}

public enum SkillCategory
{
    Active = 0,
    Passive = 1,
}

/// <summary>
/// Both sides have a value of their own here, Both = 3, whereas TargetTeamType expresses them with
/// None. Translate that case explicitly when converting.
/// </summary>
public enum ProjectileTargetType
{
    None = 0,
    Ally = 1,
    Enemy = 2,
    Both = 3,
}
