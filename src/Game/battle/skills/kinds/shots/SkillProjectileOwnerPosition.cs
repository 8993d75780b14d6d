/*
 * Launches one projectile without a target, placed by the CreateProjectileProperty override, then
 * applies the status effects.
 */
using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Creates a projectile in front of the caster.</summary>
public sealed class SkillProjectileOwnerPosition(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.Exists()) return;
        Launch(CreateProjectileProperty());
        ApplyStatusEffect();
    }

    public override ProjectileProperty CreateProjectileProperty()
    {
        var property = base.CreateProjectileProperty();
        property.projectileDir = Owner.GetAttackDir();
        // With direction (1, 0, 0) and distance 2, the projectile starts 2 units along x from the
        // fire position.
        property.firePos = Owner.GetFirePos() + property.projectileDir * SkillData.ProjectileDistance;
        return property;
    }
}
