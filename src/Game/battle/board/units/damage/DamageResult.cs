using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The result of a hit. Shields reduce <see cref="damage"/> before it reaches the HP.</summary>
public struct DamageResult()
{
    public float damage;
    public DamageFloatType damageFloatType = DamageFloatType.PhysicalDamage;
}
