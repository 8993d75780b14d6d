using System.Numerics;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.Skills;

/// <summary>Fires a projectile at its target's current position. The projectile disappears there, even if the target has moved away.</summary>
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

        // Make the projectile disappear at the target's position. This is only possible if the table row contains the speed.
        if (property.moveSpeed > 0) property.duration = Vector3.Distance(property.firePos, goal) / property.moveSpeed;
        return property;
    }
}
