using System.Numerics;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.Skills;

/// <summary>Fires a projectile that ends where its target stands at the moment of the cast.</summary>
public sealed class SkillProjectileMoveTargetPosition(ClientSkillData row) : Skill(row)
{
    private BattlePlayer? castTarget;

    public override void StartCast()
    {
        castTarget = GetSingleTarget();
        if (castTarget != null) FireDir = GetTargetDirection(castTarget);
        base.StartCast();
    }

    public override void Cast()
    {
        base.Cast();
        Launch(CreateProjectileProperty());
    }

    public override ProjectileProperty CreateProjectileProperty()
    {
        var property = base.CreateProjectileProperty();
        if (castTarget == null) return property;
        AimAt(ref property, castTarget, isDamageTarget: false);

        // Measure the direction from the weapon and not from the caster, because the weapon may reach past a close target.
        var goal = castTarget.GetTargetPosition(SkillData.EProjectileTargetPositionType);
        property.moveDir = property.projectileDir = CodeHelper.GetDirection(property.firePos, goal);

        // If the table row has no speed, the template's speed and duration apply.
        if (property.moveSpeed > 0) property.duration = Vector3.Distance(property.firePos, goal) / property.moveSpeed;
        return property;
    }
}
