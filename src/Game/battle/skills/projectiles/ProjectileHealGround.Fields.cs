using Karvex.Battle.Projectiles;

namespace Script.Karvex.Battle.Projectiles;

/// <summary>Ground that heals allies again and again.</summary>
public sealed partial class ProjectileHealGround : Projectile
{
    /// <summary>Seconds.</summary>
    public float tickPeriod = 1;
}
