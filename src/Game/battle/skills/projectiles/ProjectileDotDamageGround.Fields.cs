using Karvex.Battle.Projectiles;

namespace Script.Karvex.Battle.Projectiles;

/// <summary>Ground that hurts enemies again and again.</summary>
public sealed partial class ProjectileDotDamageGround : Projectile
{
    /// <summary>Seconds.</summary>
    public float tickPeriod = 1;

    /// <summary>Status effects come with the first tick only.</summary>
    public bool isOnceApplyStatusEffect;
}
