using System.Numerics;
using Engine;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle.Projectiles;

/// <summary>Launch, lifetime and end.</summary>
public partial class Projectile
{
    /// <summary>What this shot was launched with. Its power falls on the way.</summary>
    protected ProjectileProperty property = new();

    protected BattlePlayer? owner;
    private AudioSource audioSource = null!;

    /// <summary>The battle's scale on this screen, by which its circle grows too.</summary>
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

    /// <summary>A shot whose owner is gone ends at once: derived kinds look at <see cref="Quillon.Battle.PoolObject.IsReturnedPool"/>
    /// before they go on.</summary>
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

    /// <summary>Ends it, after firing the second projectile where that waits for the end.</summary>
    public virtual void TimeOver()
    {
        if (secondFireType == ProjectileSecondFireType.TimeOver) FireSecondProjectile();
        ReturnObject();
    }

    /// <summary>Ends it after some seconds of game time; 0 or less changes nothing.</summary>
    public void SetDuration(float seconds)
    {
        if (seconds <= 0) return;
        CancelCalls(nameof(TimeOver));
        CallLater(nameof(TimeOver), seconds);
    }

    /// <summary>Its picture faces down. Without a direction it stands as it is drawn.</summary>
    public virtual void SetRotation(Vector3 direction)
    {
        if (isRotation) Object.Rotation = direction == Vector3.Zero ? 0 : MathF.Atan2(direction.X, -direction.Y) * (180 / MathF.PI);
    }

    /// <summary>The second one starts where this one is now.</summary>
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
