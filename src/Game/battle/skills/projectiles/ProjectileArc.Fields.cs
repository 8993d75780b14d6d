namespace Karvex.Battle.Projectiles;

/// <summary>Flies once round a circle.</summary>
public sealed partial class ProjectileArc : Projectile
{
    /// <summary>Radians per second.</summary>
    public float angularSpeed = 2;
}
