using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Damages one unit directly, and launches a projectile in the caster's attack direction. The projectile doesn't need a target.</summary>
public sealed class SkillNormalDamageProjectile(ClientSkillData row) : SkillNormalDamage(row)
{
    public override void Cast()
    {
        base.Cast();
        if (SkillData.ProjectileName.Length == 0) return;
        var direction = Owner.GetAttackDir();
        var property = CreateProjectileProperty();
        property.projectileDir = direction;
        property.power = SkillData.ProjectilePower;
        property.firePos = Owner.GetFirePos() + direction * SkillData.ProjectileDistance;
        Launch(property);
    }
}
