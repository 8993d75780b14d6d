using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

/// <summary>The values that one status effect works with: those of its row, laid over by its level.</summary>
public sealed class StatusEffectLevelStat(ClientStatusEffectData row)
{
    public float effectValue = row.EffectValue;
    public float effectValue2 = row.EffectValue2;

    /// <summary>Seconds; effects that tick at a period of their own count ticks.</summary>
    public float duration = row.Duration;

    /// <summary>How many may last at once; 0 sets no limit.</summary>
    public int overlapCount = row.OverlapCount;

    /// <summary>Seconds between ticks.</summary>
    public float period = row.Period;
}
