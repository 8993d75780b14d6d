using System.Numerics;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.Skills;

/// <summary>Fires a projectile that ends where its target stands now.</summary>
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

        // From the weapon, which may reach past a unit close by, and not along the line between the two.
        var goal = castTarget.GetTargetPosition(SkillData.EProjectileTargetPositionType);
        property.moveDir = property.projectileDir = CodeHelper.GetDirection(property.firePos, goal);

        // Without a speed of the row the template's holds, and so does its duration.
        if (property.moveSpeed > 0) property.duration = Vector3.Distance(property.firePos, goal) / property.moveSpeed;
        return property;
    }
}
