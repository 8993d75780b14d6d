using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A status effect as the stat it feeds sees it.</summary>
public interface IStatusEffect
{
    bool IsExpired { get; }

    StatusEffectType EffectType { get; }

    float GetEffectValue();
}
