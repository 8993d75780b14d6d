using System.Numerics;
using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>How one projectile is launched. What its template fixes for all shots stands in the template. A value: each shot has its
/// own, which changes during its flight.</summary>
public struct ProjectileProperty()
{
    /// <summary>Of normal attacks. Nobody changes it.</summary>
    private static readonly ClientSkillData NoSkill = new();

    public string prefabName = "";

    /// <summary>The template that it fires after itself; empty leaves the choice to its own template.</summary>
    public string secondProjectileName = "";

    /// <summary>World units per second; 0 keeps the template's.</summary>
    public float moveSpeed;

    public Vector3 moveDir;

    /// <summary>Where it faces, when not along <see cref="moveDir"/>.</summary>
    public Vector3 projectileDir;

    public Vector3 firePos;

    /// <summary>Centre and radius of an arc.</summary>
    public Vector3 centerPoint;

    public float radius;

    /// <summary>1 flies an arc counter-clockwise, -1 clockwise.</summary>
    public int direction;

    public Vector3 targetPos;
    public TeamType teamType;
    public BattlePlayer? owner;

    /// <summary>Damage factor. Penetration, reflection and chain jumps lower it during the flight.</summary>
    public float power = 1;

    public float secondPower = 1;

    /// <summary>Seconds; 0 keeps the template's.</summary>
    public float duration;

    public float secondDuration;
    public DamageSource damageSource;
    public DamageType damageDefenceType;
    public DamageType damageAttackType;

    /// <summary>Counts where no skill row names the targets.</summary>
    public ProjectileTargetType projectileTargetType;

    public bool isStatusEffectAura;
    public int skillId;
    public ClientSkillData skillData = NoSkill;
    public bool isFollowTarget;

    /// <summary>The unit that it flies after, and the only one that it hits on its way there.</summary>
    public BattlePlayer? followTarget;

    /// <summary>When set, nobody else takes damage.</summary>
    public BattlePlayer? damageTarget;

    public bool isForceCritical;
    public float additionalCriticalDamageRate;
    public int maxChainCount;

    /// <summary>1 ends it at its first touch; counts only while <see cref="isProjectileDestroyCollide"/> is 1.</summary>
    public int projectileDestroyCollide;

    public int isProjectileDestroyCollide;
    public SceneObject? parent;

    /// <summary>Hits others on the way to the unit that it follows.</summary>
    public bool isMultiTarget;

    public int projectileReflectCount;

    /// <summary>How far the next target of a reflection may stand, in world units.</summary>
    public float projectileReflectRadius;

    /// <summary>Power factor per reflection and per chain jump.</summary>
    public float projectileReflectDamageReduceRate;

    public bool isApplyAuraEffectSelf = true;

    /// <summary>Power factor per unit that it passes through.</summary>
    public float projectilePenetrationDamageReduceRate = 1;

    /// <summary>The synergy whose aura this is.</summary>
    public SynergyType auroSynergyType;

    public bool isSecondProjectile;

    public readonly ProjectileTargetType GetProjectileTargetType() => skillData.Id != 0 ? skillData.EProjectileTargetType : projectileTargetType;
}
