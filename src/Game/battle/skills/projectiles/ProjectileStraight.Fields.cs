namespace Karvex.Battle.Projectiles;

/// <summary>Flies straight on or after its target, and may come back.</summary>
public sealed partial class ProjectileStraight : Projectile
{
    /// <summary>World units per second.</summary>
    public float moveSpeed;

    /// <summary>Seconds until it turns back to its owner; 0 never does.</summary>
    public float returnTime;

    /// <summary>Jumps on from whom it hits.</summary>
    public bool isReflect;
}
