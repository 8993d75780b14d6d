using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A status effect as seen by the stat that it changes.</summary>
public interface IStatusEffect
{
    bool IsExpired { get; }

    StatusEffectType EffectType { get; }

    float GetEffectValue();
}
