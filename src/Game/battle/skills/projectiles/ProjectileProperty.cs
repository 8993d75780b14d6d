using System.Numerics;
using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>The settings for the launch of one projectile. Settings that are the same for every launch are in the projectile's template.</summary>
/// <remarks>This is a struct, because each projectile changes its own copy during the flight.</remarks>
public struct ProjectileProperty()
{
    /// <summary>The default skill data, for projectiles that weren't fired by a skill. Must not be changed, because projectiles share it.</summary>
    private static readonly ClientSkillData NoSkill = new();

    public string prefabName = "";

    /// <summary>The template of the second projectile. If empty, the first projectile's template determines the second one.</summary>
    public string secondProjectileName = "";

    /// <summary>The speed of a <see cref="Projectiles.ProjectileStraight"/> in world units per second; 0 to use the template's speed.</summary>
    public float moveSpeed;

    public Vector3 moveDir;

    /// <summary>The direction in which the projectile faces and flies. If zero, <see cref="moveDir"/> is used instead.</summary>
    public Vector3 projectileDir;

    public Vector3 firePos;

    /// <summary>The centre of an arc. <see cref="radius"/> is its radius.</summary>
    public Vector3 centerPoint;

    public float radius;

    /// <summary>The direction of an arc: 1 for counter-clockwise, -1 for clockwise.</summary>
    public int direction;

    public Vector3 targetPos;
    public TeamType teamType;
    public BattlePlayer? owner;

    /// <summary>The factor for damage or healing. Can decrease when the projectile passes through a unit, bounces or jumps.</summary>
    public float power = 1;

    public float secondPower = 1;

    /// <summary>Seconds until the projectile disappears; 0 to use the template's duration.</summary>
    public float duration;

    public float secondDuration;
    public DamageSource damageSource;
    public DamageType damageDefenceType;
    public DamageType damageAttackType;

    /// <summary>The units that the projectile affects: allies or enemies. Only used for projectiles that weren't fired by a skill.</summary>
    public ProjectileTargetType projectileTargetType;

    public bool isStatusEffectAura;
    public int skillId;
    public ClientSkillData skillData = NoSkill;
    public bool isFollowTarget;

    /// <summary>The unit that the projectile follows. On the way, it hits no other unit unless <see cref="isMultiTarget"/> is set.</summary>
    public BattlePlayer? followTarget;

    /// <summary>The only unit that an aura or <see cref="Projectiles.Projectile.DamageImmediately"/> can damage.</summary>
    /// <remarks>If null, an aura damages no unit, but <c>DamageImmediately</c> damages every enemy in the area.</remarks>
    public BattlePlayer? damageTarget;

    public bool isForceCritical;
    public float additionalCriticalDamageRate;
    public int maxChainCount;

    /// <summary>1 if the projectile disappears when it hits a unit. Only used while <see cref="isProjectileDestroyCollide"/> is 1.</summary>
    public int projectileDestroyCollide;

    public int isProjectileDestroyCollide;
    public SceneObject? parent;

    /// <summary>Whether the projectile also hits other units on the way to the unit that it follows.</summary>
    public bool isMultiTarget;

    public int projectileReflectCount;

    /// <summary>The greatest distance at which the projectile bounces to another unit, in world units.</summary>
    public float projectileReflectRadius;

    /// <summary>The factor by which the power is multiplied each time the projectile bounces or jumps to the next unit.</summary>
    public float projectileReflectDamageReduceRate;

    public bool isApplyAuraEffectSelf = true;

    /// <summary>The factor by which the power is multiplied each time the projectile hits a unit and flies on.</summary>
    public float projectilePenetrationDamageReduceRate = 1;

    /// <summary>The synergy that the aura belongs to.</summary>
    public SynergyType auroSynergyType;

    public bool isSecondProjectile;

    public readonly ProjectileTargetType GetProjectileTargetType() => skillData.Id != 0 ? skillData.EProjectileTargetType : projectileTargetType;
}
