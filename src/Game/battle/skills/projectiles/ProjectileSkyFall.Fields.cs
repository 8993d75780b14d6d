namespace Karvex.Battle.Projectiles;

/// <summary>Falls from above and strikes an area.</summary>
public sealed partial class ProjectileSkyFall : Projectile
{
    /// <summary>Seconds.</summary>
    public float fallDuration;

    /// <summary>Moves the whole object while it falls; off where only its picture drops.</summary>
    public bool enableTweenSpeed;
}
