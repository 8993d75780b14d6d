using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A status effect, with the members that are needed to calculate the changed stat.</summary>
public interface IStatusEffect
{
    bool IsExpired { get; }

    StatusEffectType EffectType { get; }

    float GetEffectValue();
}
