/*
 * Cast launches the first boomerang and derives a radius from its flight, which LaunchSecond uses
 * to place the circle of the second. The second is launched only if the table row names a prefab
 * for it.
 */
using Karvex.Battle.Projectiles;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Throws a boomerang at its target, and a second one that circles around the middle of the first one's path.</summary>
public sealed class SkillProjectileThreeBoomerang(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        var target = GetSingleTarget();
        var property = CreateProperty(target);
        // The radius is half the distance flown in returnTime: 2 seconds at speed 6 is 12 units,
        // so the radius is 6. Any other projectile type gives 0.
        var radius = Launch(property) is ProjectileStraight first ? first.returnTime * first.moveSpeed / 2 : 0;
        if (SkillData.SecondProjectileName.Length > 0) LaunchSecond(target, radius);
    }

    private void LaunchSecond(BattlePlayer? target, float radius)
    {
        var property = CreateProperty(target);
        property.prefabName = SkillData.SecondProjectileName;
        property.power = SkillData.SecondPower;
        property.direction = 1;
        property.radius = radius;
        // One radius ahead of the fire position, so the circle passes through that position.
        property.centerPoint = property.firePos + property.projectileDir * radius;
        Launch(property);
    }

    private ProjectileProperty CreateProperty(BattlePlayer? target)
    {
        var property = CreateProjectileProperty();
        if (target != null) AimAt(ref property, target, isDamageTarget: true);
        return property;
    }
}
