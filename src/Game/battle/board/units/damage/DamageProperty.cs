using Karvex.Battle.Projectiles;

namespace Karvex.Battle;

public enum DamageSource
{
    Normal = 0,
    Skill = 1,
}

/// <summary>The attacker, the target and all other values from which the damage of a hit is calculated.</summary>
public struct DamageProperty()
{
    /// <summary>The unit that is hit. Set by <see cref="BattlePlayer.Damage"/>.</summary>
    public BattlePlayer? target;

    /// <summary>The unit that is credited with the hit. A hit without an attacker is ignored.</summary>
    public BattlePlayer? attacker;

    public DamageSource damageSource;

    /// <summary>The attack stat that the damage is based on. <see cref="DamageType.Fixed"/> means that no stat is used.</summary>
    public DamageType damageAttackType;

    /// <summary>The kind of damage, which determines the defence and the other stats that change the damage.</summary>
    public DamageType damageDefenceType;

    /// <summary>The factor by which the attack stat is multiplied.</summary>
    public float power = 1;

    public ProjectileSkillType projectileSkillType;

    /// <summary>The fraction of the target's maximum HP that is added to the damage.</summary>
    public float addFixedDamageRate;

    public float addPhysicalArmorPenetration;
    public float addMagicalArmorPenetration;
    public string? hitEffectName;
    public string hitSoundName = "";

    /// <summary>The id of the skill, or 0.</summary>
    public int skillId;

    public bool isForceCritical;
    public float additionalCriticalDamageRate;

    /// <summary>If above 0, the exact damage, regardless of stats.</summary>
    public float fixedDamage;
}
