using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

/// <summary>The values of one status effect. The values of its level override those in its table row.</summary>
public sealed class StatusEffectLevelStat(ClientStatusEffectData row)
{
    public float effectValue = row.EffectValue;
    public float effectValue2 = row.EffectValue2;

    /// <summary>The duration in seconds, or the number of ticks for effects that define their own interval between ticks.</summary>
    public float duration = row.Duration;

    /// <summary>The number of times that a skill can stack the effect on a unit; 0 for no limit.</summary>
    public int overlapCount = row.OverlapCount;

    /// <summary>Seconds between two ticks.</summary>
    public float period = row.Period;
}
