using Quillon.Battle;

namespace Karvex.Battle.Projectiles;

/// <summary>Something that a skill launches: a shot, or an area on the ground.</summary>
public partial class Projectile : PoolObject
{
    /// <summary>Seconds until it ends; 0 has no end.</summary>
    public float duration;

    /// <summary>Damages all in its area when it is launched, and nobody by touch.</summary>
    public bool isDamageImmediately;

    /// <summary>In an area only the first units, as many as the skill has targets, get its status effects.</summary>
    public bool isMultiDamageTarget;

    /// <summary>The template that it fires after itself.</summary>
    public string secondProjectileName = "";

    /// <summary>Turns along its flight; it is drawn facing down.</summary>
    public bool isRotation;

    /// <summary>Ends at the first unit that it touches.</summary>
    public bool isDestroyCollide = true;

    /// <summary>Touching damages.</summary>
    public bool isDamageProcess = true;

    public bool isOnlyApplyStatusEffect;

    public string fireEffectName = "";
    public string hitEffectName = "";
    public string fireSoundName = "";
    public string hitSoundName = "";

    public ProjectileSkillType projectileSkillType;
    public ProjectileSecondFireType secondFireType;

    /// <summary>Seconds.</summary>
    public float secondFireDelayTime;

    private float templateDuration;
    private string templateSecondProjectileName = "";
    private bool templateIsDestroyCollide;

    /// <summary>A launch may change its settings; the next one starts from the template's again.</summary>
    protected virtual void ResetToTemplate() =>
        (duration, secondProjectileName, isDestroyCollide) = (templateDuration, templateSecondProjectileName, templateIsDestroyCollide);

    protected virtual void RememberTemplate() =>
        (templateDuration, templateSecondProjectileName, templateIsDestroyCollide) = (duration, secondProjectileName, isDestroyCollide);
}
