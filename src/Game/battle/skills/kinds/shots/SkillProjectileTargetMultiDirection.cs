/*
 * Cast works out one direction from the fire position to the target and launches the outer pair,
 * the inner pair and the middle projectile around it. The status effects are applied even if there
 * is no target.
 */
using System.Numerics;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.Skills;

/// <summary>Fires a fan of one, three or five projectiles at its target.</summary>
public sealed class SkillProjectileTargetMultiDirection(ClientSkillData row) : Skill(row)
{
    private const float OuterDegrees = 22.5f;
    private const float InnerDegrees = 10;

    public override void Cast()
    {
        base.Cast();
        ApplyStatusEffect();
        if (GetSingleTarget() is not { } target) return;
        var direction = CodeHelper.GetDirection(Owner.GetFirePos(), target.GetPosition());
        // A count of 3 or 4 gives -22.5, 22.5 and 0 degrees, 5 or more adds -10 and 10, and less
        // than 3 leaves only the middle one.
        if (SkillData.ProjectileCount > 2) LaunchPair(direction, OuterDegrees);
        if (SkillData.ProjectileCount > 4) LaunchPair(direction, InnerDegrees);
        LaunchTo(direction);
    }

    private void LaunchPair(Vector3 direction, float degrees)
    {
        LaunchTo(Turn(direction, -degrees));
        LaunchTo(Turn(direction, degrees));
    }

    private void LaunchTo(Vector3 direction)
    {
        var property = CreateProjectileProperty();
        property.firePos = Owner.GetFirePos();
        property.moveDir = direction;
        Launch(property);
    }

    /// <summary>
    /// The axis is -Z, so positive angles turn clockwise in the XY plane: (1, 0, 0) turned by 22.5
    /// becomes about (0.92, -0.38, 0).
    /// </summary>
    private static Vector3 Turn(Vector3 direction, float degrees) =>
        Vector3.Transform(direction, Quaternion.CreateFromAxisAngle(-Vector3.UnitZ, float.DegreesToRadians(degrees)));
}
