/*
 * Launches one projectile from the caster's fire position, without choosing a target.
 */
using System.Numerics;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Fires a projectile in the caster's attack direction.</summary>
public sealed class SkillProjectileAttackDirection(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        // A zero vector gives the projectile no direction to fly in, so nothing is launched.
        if (Owner.AttackDir == Vector3.Zero) return;
        var property = CreateProjectileProperty();
        property.firePos = Owner.GetFirePos();
        property.moveDir = property.projectileDir = Owner.AttackDir;
        Launch(property);
    }
}
