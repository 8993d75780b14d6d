using Quillon.Battle;

namespace Karvex.Battle.Projectiles;

/// <summary>An object that an attack or a skill launches, such as a flying projectile or an area on the ground.</summary>
public partial class Projectile : PoolObject
{
    /// <summary>Seconds until the projectile disappears; 0 if it has no time limit.</summary>
    public float duration;

    /// <summary>Whether the projectile hits its whole area when it is launched, and ignores units that touch it later.</summary>
    public bool isDamageImmediately;

    /// <summary>Whether only some of the units in an area get the status effects. The skill's target count limits their number.</summary>
    public bool isMultiDamageTarget;

    /// <summary>The template of the second projectile, which this one fires.</summary>
    public string secondProjectileName = "";

    /// <summary>Whether the projectile turns in the direction of its flight. Its sprite must be drawn facing down.</summary>
    public bool isRotation;

    /// <summary>Whether the projectile disappears when it hits a unit. Otherwise, it continues.</summary>
    public bool isDestroyCollide = true;

    /// <summary>Whether hits cause damage and status effects.</summary>
    public bool isDamageProcess = true;

    public bool isOnlyApplyStatusEffect;

    public string fireEffectName = "";
    public string hitEffectName = "";
    public string fireSoundName = "";
    public string hitSoundName = "";

    public ProjectileSkillType projectileSkillType;
    public ProjectileSecondFireType secondFireType;

    /// <summary>Seconds until the second projectile is fired, if its fire type is <see cref="ProjectileSecondFireType.Delay"/>.</summary>
    public float secondFireDelayTime;

    private float templateDuration;
    private string templateSecondProjectileName = "";
    private bool templateIsDestroyCollide;

    /// <summary>Resets the settings to those in the template, because the last launch may have changed them.</summary>
    protected virtual void ResetToTemplate() =>
        (duration, secondProjectileName, isDestroyCollide) = (templateDuration, templateSecondProjectileName, templateIsDestroyCollide);

    protected virtual void RememberTemplate() =>
        (templateDuration, templateSecondProjectileName, templateIsDestroyCollide) = (duration, secondProjectileName, isDestroyCollide);
}
