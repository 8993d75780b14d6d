using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>The members of a status effect that are needed to calculate the stat that it changes.</summary>
public interface IStatusEffect
{
    bool IsExpired { get; }

    StatusEffectType EffectType { get; }

    float GetEffectValue();
}
