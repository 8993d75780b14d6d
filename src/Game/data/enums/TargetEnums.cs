namespace Karvex.Battle;

/// <summary>The target pickers of a skill.</summary>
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

/// <summary>What readies a skill.</summary>
public enum SkillCastReadyType
{
    None = 0,
    Mp = 1,
    CoolTime = 2,
    StageRound = 3,
}

/// <summary>Side of a target as seen from the searching unit; None means everyone.</summary>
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

/// <summary>Attack stat or defence that a hit is measured by.</summary>
public enum DamageType
{
    Physical = 0,
    Magical = 1,
    Fixed = 2,
}
