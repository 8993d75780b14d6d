namespace Karvex.Battle.Projectiles;

/// <summary>A status effect that a projectile applies to the units that it hits.</summary>
public readonly record struct ProjectileStatusEffectInfo(int skillId, int statusEffectId, int statusEffectLevel);
