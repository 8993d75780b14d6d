using System.Numerics;
using Engine;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle.Projectiles;

/// <summary>Launches the projectile, and removes it when its time is up.</summary>
public partial class Projectile
{
    /// <summary>
    /// The properties of the current launch. Their power can decrease when the projectile passes through a unit, bounces or jumps to the
    /// next unit.
    /// </summary>
    protected ProjectileProperty property = new();

    protected BattlePlayer? owner;
    private AudioSource audioSource = null!;

    /// <summary>The scale of all battle objects relative to the reference screen, and of the circle in <see cref="GetTargetColliders"/>.</summary>
    public float UIScaleRate { get; set; } = 1;

    protected override void OnCreate()
    {
        audioSource = Object.AddComponent<AudioSource>();
        circleCollider = GetComponent<CircleCollider>();
        boxCollider = GetComponent<BoxCollider>();
        RememberTemplate();
    }

    public override void ResetProperties()
    {
        base.ResetProperties();
        ResetToTemplate();
        SetEnableCollider(true);
        Enabled = true;
    }

    /// <summary>
    /// Launches the projectile. If its owner is gone, the projectile disappears immediately. Overrides must therefore check
    /// <see cref="Quillon.Battle.PoolObject.IsReturnedPool"/> before they continue.
    /// </summary>
    public virtual void Fire(ProjectileProperty property)
    {
        this.property = property;
        owner = property.owner;
        if (property.isProjectileDestroyCollide == 1) isDestroyCollide = property.projectileDestroyCollide == 1;
        SetRotation(property.projectileDir != Vector3.Zero ? property.projectileDir : property.moveDir);
        if (!owner.IsValid())
        {
            ReturnObject();
            return;
        }

        owner.PlayVisualEffectFirePos(fireEffectName);
        SetDuration(duration);
        if (isDamageImmediately) DamageImmediately();
        BattleMapManager.Instance.PlayFxSound(audioSource, fireSoundName);
        if (secondFireType == ProjectileSecondFireType.Delay) CallLater(nameof(FireSecondProjectile), secondFireDelayTime);
        else if (secondFireType == ProjectileSecondFireType.Started) FireSecondProjectile();
    }

    /// <summary>Called when the projectile's time is up. Removes the projectile, but first fires the second projectile if it is due now.</summary>
    public virtual void TimeOver()
    {
        if (secondFireType == ProjectileSecondFireType.TimeOver) FireSecondProjectile();
        ReturnObject();
    }

    /// <summary>Removes the projectile after this many seconds of game time. Does nothing if the value is 0 or less.</summary>
    public void SetDuration(float seconds)
    {
        if (seconds <= 0) return;
        CancelCalls(nameof(TimeOver));
        CallLater(nameof(TimeOver), seconds);
    }

    /// <summary>Rotates the sprite to the given direction, or down if the direction is zero. Only if <see cref="isRotation"/> is set.</summary>
    public virtual void SetRotation(Vector3 direction)
    {
        if (isRotation) Object.Rotation = direction == Vector3.Zero ? 0 : MathF.Atan2(direction.X, -direction.Y) * (180 / MathF.PI);
    }

    /// <summary>Fires the second projectile from the current position of this one.</summary>
    public void FireSecondProjectile()
    {
        if (secondProjectileName.Length == 0) return;
        var second = property;
        second.prefabName = secondProjectileName;
        second.secondProjectileName = "";
        second.isSecondProjectile = true;
        second.firePos = Object.Position;
        second.power = property.secondPower;
        second.damageTarget = null;
        if (property.secondDuration > 0) second.duration = property.secondDuration;
        ProjectileFactory.Instance.Create(second);
    }

    public TeamType GetTeamType() => property.teamType;

    public BattlePlayer? GetOwner() => property.owner;

    public SynergyType GetAuraSynergyType() => property.auroSynergyType;

    public void Destroy() => ReturnObject();
}
