/*
 * Launches one projectile at the caster's fire position and attaches it to the caster's object
 * with no offset, so it needs no target or direction.
 */
using System.Numerics;
using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Creates a projectile that moves with the caster.</summary>
public sealed class SkillProjectileOwnerFollow(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.Exists()) return;
        var property = CreateProjectileProperty();
        property.firePos = Owner.GetFirePos();
        Attach(Launch(property), Owner.Object, Vector3.Zero);
    }
}
