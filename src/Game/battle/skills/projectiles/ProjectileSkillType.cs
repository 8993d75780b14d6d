namespace Karvex.Battle.Projectiles;

/// <summary>Projectiles for which the damage formula has special rules.</summary>
public enum ProjectileSkillType
{
    None = 0,
    WheelWind = 1,
    AmazonBoomerang = 2,
    AmazonNormalBoomerang = 3,
}
