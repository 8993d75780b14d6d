using System.Numerics;
using Engine;
using Karvex.Battle.Projectiles;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Aims and fires the skill's projectiles.</summary>
public partial class Skill
{
    private readonly LentObjects<Projectile> attachedProjectiles = new();

    /// <summary>
    /// Returns the projectile properties from the skill's table row. Overrides or callers set the projectile's start and direction.
    /// </summary>
    public virtual ProjectileProperty CreateProjectileProperty() => ProjectileFactory.Instance.CreateProjectileProperty(SkillData, Owner);

    /// <summary>Returns the direction to the target with a length of 1, or zero if both are in the same place.</summary>
    public Vector3 GetTargetDirection(BattlePlayer target) => SkillData.IsProjectileDirectionFirePos != 0
        ? CodeHelper.GetDirection(Owner.GetFirePos(), target.GetEffectPos())
        : CodeHelper.GetDirection(Owner.GetPosition(), target.GetPosition());

    /// <summary>Adds a projectile that moves with the owner.</summary>
    public void AddAttachedProjectile(Projectile projectile) => attachedProjectiles.Add(projectile);

    public void RemoveAttachedProjectiles() => attachedProjectiles.ReturnAll();

    public void SetRotationAttachedProjectile(Vector3 direction) =>
        attachedProjectiles.ForEach(static (projectile, to) => projectile.SetRotation(to), direction);

    /// <summary>Sets the projectile's start to the caster's weapon, and its direction to the target.</summary>
    /// <param name="isDamageTarget">Whether the target becomes the <see cref="ProjectileProperty.damageTarget"/>.</param>
    protected void AimAt(ref ProjectileProperty property, BattlePlayer target, bool isDamageTarget)
    {
        property.firePos = Owner.GetFirePos();
        property.moveDir = property.projectileDir = GetTargetDirection(target);
        if (SkillData.IsFollowTarget == 1) property.followTarget = target;
        if (isDamageTarget) property.damageTarget = target;
    }

    /// <summary>Makes a projectile move with the owner. If the owner dies, the projectile disappears.</summary>
    /// <param name="parent">The owner's object or a descendant of it.</param>
    protected void Attach(Projectile projectile, SceneObject parent, Vector3 localPosition)
    {
        if (projectile.IsReturnedPool) return; // The projectile disappeared as soon as it was launched.
        projectile.Object.SetParent(parent);
        projectile.Object.LocalPosition = localPosition;
        Owner.AttachProjectile(projectile);
    }

    protected static Projectile Launch(ProjectileProperty property) => ProjectileFactory.Instance.Create(property);
}
