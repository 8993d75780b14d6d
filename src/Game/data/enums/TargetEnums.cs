namespace Karvex.Battle;

/// <summary>The rules by which a skill chooses its targets.</summary>
public enum SkillTargetType
{
    None = 0,
    SameSynergyExceptMe = 1,
    Owner = 2,
    Target = 3,
    HighHpPercentEnemy = 4,
    AttackTarget = 5,
    LowestHpPercent = 6,
    LowestHpPercentNoFullHp = 7,
    FarthestPlayer = 8,
    FarthestPlayerMovableNode = 9,
    ClosestMovableNodePlayer = 10,
    ClosestPlayer = 11,
    ClosestPlayerExceptMe = 12,
    HighestPhysicalAttackPowerPlayer = 13,
    HighestPhysicalDefencePowerPlayer = 14,
    HighestMagicalDefencePowerPlayer = 15,
    MyTeam = 16,
    OpponentTeam = 17,
    HighestGrowthPlayer = 18,
    NearestPlayer = 19,
    RandomPlayer = 20,
    LastDamagedPlayer = 21,
    InSkillRange = 22,
}

/// <summary>The condition that makes a skill ready.</summary>
public enum SkillCastReadyType
{
    None = 0,
    Mp = 1,
    CoolTime = 2,
    StageRound = 3,
}

/// <summary>The side of the targets, as seen from the unit that searches for them. None means both sides.</summary>
public enum TargetTeamType
{
    None = 0,
    Ally = 1,
    Enemy = 2,
}

public enum TeamType
{
    Blue = 1,
    Red = 2,
}

/// <summary>The attack or defence stat that is used to calculate a hit. Fixed means that no stat is used.</summary>
public enum DamageType
{
    Physical = 0,
    Magical = 1,
    Fixed = 2,
}
