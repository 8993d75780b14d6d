namespace Karvex.Battle.Projectiles;

/// <summary>The moment at which a projectile fires its second projectile.</summary>
public enum ProjectileSecondFireType
{
    TimeOver = 0,
    Started = 1,
    None = 2,
    Delay = 3,
}
