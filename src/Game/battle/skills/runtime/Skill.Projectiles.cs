using System.Numerics;
using Engine;
using Karvex.Battle.Projectiles;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>What it launches.</summary>
public partial class Skill
{
    private readonly LentObjects<Projectile> attachedProjectiles = new();

    /// <summary>Filled from the row. Where it starts and flies is up to the kind of skill.</summary>
    public virtual ProjectileProperty CreateProjectileProperty() => ProjectileFactory.Instance.CreateProjectileProperty(SkillData, Owner);

    /// <summary>Of length 1, or zero for a target in the same place.</summary>
    public Vector3 GetTargetDirection(BattlePlayer target) => SkillData.IsProjectileDirectionFirePos != 0
        ? CodeHelper.GetDirection(Owner.GetFirePos(), target.GetEffectPos())
        : CodeHelper.GetDirection(Owner.GetPosition(), target.GetPosition());

    /// <summary>It travels with the owner.</summary>
    public void AddAttachedProjectile(Projectile projectile) => attachedProjectiles.Add(projectile);

    public void RemoveAttachedProjectiles() => attachedProjectiles.ReturnAll();

    public void SetRotationAttachedProjectile(Vector3 direction) =>
        attachedProjectiles.ForEach(static (projectile, to) => projectile.SetRotation(to), direction);

    /// <summary>Aims from the caster's weapon at a unit.</summary>
    protected void AimAt(ref ProjectileProperty property, BattlePlayer target, bool isDamageTarget)
    {
        property.firePos = Owner.GetFirePos();
        property.moveDir = property.projectileDir = GetTargetDirection(target);
        if (SkillData.IsFollowTarget == 1) property.followTarget = target;
        if (isDamageTarget) property.damageTarget = target;
    }

    /// <summary>Puts it on the owner, and it stays there until it ends, the owner dies or somebody takes it off.</summary>
    /// <param name="parent">The owner's object or one below it.</param>
    protected void Attach(Projectile projectile, SceneObject parent, Vector3 localPosition)
    {
        if (projectile.IsReturnedPool) return; // a shot that ended at its launch
        projectile.Object.SetParent(parent);
        projectile.Object.LocalPosition = localPosition;
        Owner.AttachProjectile(projectile);
    }

    protected static Projectile Launch(ProjectileProperty property) => ProjectileFactory.Instance.Create(property);
}
