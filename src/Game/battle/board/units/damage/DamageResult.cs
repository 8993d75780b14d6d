using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>What a hit does to its target. Shields lower <see cref="damage"/> on the way to the HP.</summary>
public struct DamageResult()
{
    public float damage;
    public DamageFloatType damageFloatType = DamageFloatType.PhysicalDamage;
}
