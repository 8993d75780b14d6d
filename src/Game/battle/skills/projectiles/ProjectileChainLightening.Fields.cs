namespace Karvex.Battle.Projectiles;

/// <summary>Flies to one unit and leaps on to others.</summary>
public sealed partial class ProjectileChainLightening : Projectile
{
    /// <summary>How far a leap reaches, in world units.</summary>
    public float chainMaxDistance;

    /// <summary>Seconds between leaps.</summary>
    public float chainAttackDelayTime;

    /// <summary>The template of the line that a leap leaves.</summary>
    public string chainEffectName = "";

    /// <summary>World units per second.</summary>
    public float moveSpeed;

    /// <summary>Seconds that a line stays.</summary>
    public float chainEffectDuration;
}
