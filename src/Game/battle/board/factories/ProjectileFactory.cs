/*
 * Turns a ProjectileProperty into a fired projectile. Create takes an object from
 * BattleObjectPool, applies the status effects, the optional overrides, the team switch for
 * confusion, the boomerang rules and the scale, and calls Fire last, so that Fire sees the
 * finished values. CreateProjectileProperty fills a property from a skill's table row, while the
 * normal attacks build their own. Pooled projectiles come back with the state of earlier shots, so
 * a new setting must also be reset for shots that don't use it.
 */
using Engine;
using Karvex.Battle;
using Karvex.Battle.Projectiles;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Global;

/// <summary>Takes projectiles from the pool, sets them up and fires them.</summary>
public sealed class ProjectileFactory : Singleton<ProjectileFactory>
{
    private const string Folder = "Assets/Prefabs/Battle/Projectile/";

    /// <summary>
    /// Maps a prefab name to its full pool key, so that the key string is built only once for each
    /// name.
    /// </summary>
    private readonly Dictionary<string, string> keys = [];
    /// <summary>
    /// A change reaches only projectiles that Scale hasn't handled yet.
    /// </summary>
    private float scaleRate = 1;

    private ProjectileFactory() { }

    /// <summary>Sets the scale of projectiles relative to the reference screen.</summary>
    public void SetScaleRate(float rate) => scaleRate = rate;

    /// <summary>Returns the properties of a skill's projectile. The caller must add the start position and the direction.</summary>
    public ProjectileProperty CreateProjectileProperty(ClientSkillData row, BattlePlayer owner) => new()
    {
        prefabName = row.ProjectileName,
        secondProjectileName = row.SecondProjectileName,
        owner = owner,
        teamType = owner.TeamType,
        damageSource = DamageSource.Skill,
        damageDefenceType = row.EDamageDefenceType,
        damageAttackType = row.EDamageAttackType,
        projectileTargetType = row.EProjectileTargetType,
        skillData = row,
        power = row.Power,
        secondPower = row.SecondPower,
        duration = Math.Max(row.ProjectileDuration, 0),
        secondDuration = Math.Max(row.SecondProjectileDuration, 0),
        moveSpeed = Math.Max(row.ProjectileMoveSpeed, 0),
        maxChainCount = row.MaxChainCount,
        projectileReflectCount = row.ProjectileReflectCount,
        projectileReflectRadius = row.ProjectileReflectRadius,
        projectileReflectDamageReduceRate = row.ProjectileReflectDamageReduceRate,
        projectilePenetrationDamageReduceRate = row.ProjectilePenetrationDamageReduceRate,
        projectileDestroyCollide = row.ProjectileDestroyCollide,
        isProjectileDestroyCollide = row.IsProjectileDestroyCollide,
        auroSynergyType = row.EAuraSkillSynergyType,
        isMultiTarget = row.IsMultiTarget == 1,
        isApplyAuraEffectSelf = row.IsApplyAuraEffectSelf == 1,
    };

    /// <summary>
    /// The projectile has already been fired when it is returned, so whatever a caller changes on
    /// it takes effect after Fire.
    /// </summary>
    public Projectile Create(ProjectileProperty property)
    {
        var projectile = Take(property);
        SetStatusEffects(projectile, property);
        SetOwnWay(projectile, property);
        // Projectiles of a confused unit hit its allies. Start from the owner's team, because a second projectile's team may already be
        // switched.
        if (property.owner?.HasAliveStatusEffect(StatusEffectType.Confusion) == true)
            property.teamType = property.owner.TeamType.ChangeOpposite();
        // This must come before Fire, because it writes the bounce values into the property that
        // Fire receives.
        if (projectile.projectileSkillType == ProjectileSkillType.AmazonNormalBoomerang) SetBoomerang(projectile, ref property);
        Scale(projectile);
        projectile.Object.SetParent(BattleMapManager.Instance.ProjectileParent);
        projectile.Fire(property);
        return projectile;
    }

    private Projectile Take(in ProjectileProperty property)
    {
        if (!keys.TryGetValue(property.prefabName, out var key))
            keys[property.prefabName] = key = Folder + property.prefabName + ContentKeys.Template;
        var taken = BattleObjectPool.Instance.GetPoolObject(key, active: false);
        // A missing pool object and an object without a Projectile component both end here, so
        // callers never get null.
        if (taken?.GetComponent<Projectile>() is not { } projectile)
            throw new InvalidOperationException($"Skill {property.skillData.Id} launches '{property.prefabName}', which is no projectile.");
        projectile.Object.Position = property.firePos;
        return projectile;
    }

    private static void SetStatusEffects(Projectile projectile, in ProjectileProperty property)
    {
        // Clear first, because the next two calls add to the list and a pooled projectile may
        // still hold the effects of its last shot.
        projectile.ClearStatusEffectInfo();
        projectile.AddStatusEffectInfo(property.skillData, property.isSecondProjectile);
        projectile.AddAllyStatusEffectInfo(property.skillData.Id, property.skillData.ProjectileAllyStatusEffectList);
    }

    /// <summary>
    /// Overrides only what the property specifies. An empty name or a 0 leaves the projectile's
    /// present value. For example, a duration of -1 in the table row becomes 0 in
    /// CreateProjectileProperty and so changes nothing here.
    /// </summary>
    private static void SetOwnWay(Projectile projectile, in ProjectileProperty property)
    {
        if (property.secondProjectileName.Length > 0) projectile.secondProjectileName = property.secondProjectileName;
        if (property.duration > 0) projectile.duration = property.duration;
        if (property.moveSpeed > 0 && projectile is ProjectileStraight straight) straight.moveSpeed = property.moveSpeed;
    }

    /// <summary>Sets whether a boomerang bounces from unit to unit or disappears at its first hit.</summary>
    private static void SetBoomerang(Projectile projectile, ref ProjectileProperty property)
    {
        var reflection = property.owner?.GetAliveStatusEffect(StatusEffectType.AmazonBoomerangReflect)?.EffectData;
        // Both flags are written with or without the effect, because the pooled object may have
        // bounced in its last shot.
        projectile.isDestroyCollide = reflection == null;
        if (projectile is ProjectileStraight straight) straight.isReflect = reflection != null;
        if (reflection == null) return;
        // The cast cuts off a fraction, so 2.9 gives 2 bounces.
        property.projectileReflectCount = (int)reflection.EffectValue;
        property.projectileReflectRadius = reflection.EffectValue2;
        property.projectileReflectDamageReduceRate = reflection.EffectValue3;
    }

    /// <summary>Applies the battle's scale to the projectile. This happens only once, because a pooled object keeps its size.</summary>
    private void Scale(Projectile projectile)
    {
        // With a rate of 1.5, a local scale of 2 becomes 3. Without this check, the next use of
        // the same object would make it 4.5.
        if (projectile.IsChangedScale) return;
        projectile.Object.LocalScale *= scaleRate;
        projectile.IsChangedScale = true;
        projectile.UIScaleRate = scaleRate;
    }
}
