using System.Numerics;
using Engine;

namespace Karvex.Battle.Projectiles;

/// <summary>A projectile that flies once around a circle. Disappears immediately if its target is gone when it is launched.</summary>
public sealed class ProjectileArc : Projectile, IStep
{
    /// <summary>The angular speed, in radians per second.</summary>
    public float angularSpeed = 2;

    private float angle;
    private float startAngle;

    public override void Fire(ProjectileProperty property)
    {
        base.Fire(property);
        if (IsReturnedPool) return;
        if (!property.damageTarget.IsValid())
        {
            ReturnObject();
            return;
        }

        var way = Object.Position - property.centerPoint;
        angle = startAngle = MathF.Atan2(way.Y, way.X);
        Place();
    }

    public void Step()
    {
        angle += angularSpeed * World.Clock.Delta * property.direction;
        Place();
        if (MathF.Abs(angle - startAngle) >= MathF.Tau) ReturnObject();
    }

    private void Place()
    {
        var (sin, cos) = MathF.SinCos(angle);
        Object.Position = property.centerPoint + new Vector3(cos, sin, 0) * property.radius;
    }
}
