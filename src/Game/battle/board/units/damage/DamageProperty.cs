using Karvex.Battle.Projectiles;

namespace Karvex.Battle;

public enum DamageSource
{
    Normal = 0,
    Skill = 1,
}

/// <summary>One hit before defence: who deals it, with what.</summary>
public struct DamageProperty()
{
    /// <summary>Set by the unit that is hit.</summary>
    public BattlePlayer? target;

    /// <summary>Who is credited; a hit without attacker is ignored.</summary>
    public BattlePlayer? attacker;

    public DamageSource damageSource;

    /// <summary>Which attack stat feeds the hit; Fixed means none.</summary>
    public DamageType damageAttackType;

    /// <summary>Which defence, reductions and increases apply.</summary>
    public DamageType damageDefenceType;

    /// <summary>Multiplies the attack stat.</summary>
    public float power = 1;

    public ProjectileSkillType projectileSkillType;

    /// <summary>Share of the target's maximum HP that is added in the end.</summary>
    public float addFixedDamageRate;

    public float addPhysicalArmorPenetration;
    public float addMagicalArmorPenetration;
    public string? hitEffectName;
    public string hitSoundName = "";

    /// <summary>0 for none.</summary>
    public int skillId;

    public bool isForceCritical;
    public float additionalCriticalDamageRate;

    /// <summary>Above 0 it is the damage, whatever the stats say.</summary>
    public float fixedDamage;
}
