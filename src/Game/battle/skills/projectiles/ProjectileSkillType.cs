namespace Karvex.Battle.Projectiles;

/// <summary>Projectiles with special rules, for example about healing their owner.</summary>
public enum ProjectileSkillType
{
    None = 0,
    WheelWind = 1,
    AmazonBoomerang = 2,
    AmazonNormalBoomerang = 3,
}
