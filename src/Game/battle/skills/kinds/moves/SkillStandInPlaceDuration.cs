using System.Numerics;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Makes the caster stand still, with a projectile in front of it, until the status effect of the skill ends.</summary>
public sealed class SkillStandInPlaceDuration(ClientSkillData row) : Skill(row)
{
    public override void StartCast()
    {
        var direction = Owner.GetAttackDir();
        if (direction == Vector3.Zero) return;
        var property = CreateProjectileProperty();
        property.moveDir = property.projectileDir = direction;
        var projectile = Launch(property);
        Owner.SetStandInSkillProjectile(projectile);
        Attach(projectile, Owner.Object, direction * SkillData.ProjectileDistance);
        EnterState(SkillStandInPlaceDurationState.Instance);
        Owner.ApplyStatusEffect(SkillData.StatusEffectList);
    }
}
