namespace Karvex.Battle.Projectiles;

/// <summary>Shots whose damage the formula treats in its own way.</summary>
public enum ProjectileSkillType
{
    None = 0,
    WheelWind = 1,
    AmazonBoomerang = 2,
    AmazonNormalBoomerang = 3,
}
