namespace Karvex.Battle.Projectiles;

/// <summary>When a projectile fires its second one.</summary>
public enum ProjectileSecondFireType
{
    TimeOver = 0,
    Started = 1,
    None = 2,
    Delay = 3,
}
