namespace Karvex.Battle.Projectiles;

/// <summary>Falls from above and strikes an area. Its picture alone drops: it stands where it will strike.</summary>
public sealed class ProjectileSkyFall : Projectile
{
    /// <summary>Seconds.</summary>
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
