namespace Karvex.Battle.Projectiles;

/// <summary>A projectile that falls onto an area. Only its sprite falls, because the object starts at the point of impact.</summary>
public sealed class ProjectileSkyFall : Projectile
{
    /// <summary>Seconds until the impact.</summary>
    public float fallDuration;

    public override void Fire(ProjectileProperty property)
    {
        base.Fire(property);
        SetEnableCollider(false);
        if (!IsReturnedPool) CallLater(nameof(EndFall), fallDuration);
    }

    private void EndFall()
    {
        DamageImmediately();
        if (IsReturnedPool) return;
        FireSecondProjectile();
        ReturnObject();
    }
}
