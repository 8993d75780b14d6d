using Engine;
using Karvex.Battle.StatusEffects;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Queries about the unit's status effects, for the damage formula, the AI and the skills.</summary>
public sealed partial class StatusEffectController
{
    /// <summary>All effects of the unit, including effects that have ended since the last step. Callers must not change the list.</summary>
    public List<StatusEffect> StatusEffects
    {
        get
        {
            if (reserveStatusEffects.Count == 0) return statusEffects;
            totalStatusEffects.Clear();
            totalStatusEffects.AddRange(statusEffects);
            totalStatusEffects.AddRange(reserveStatusEffects);
            return totalStatusEffects;
        }
    }

    public bool HasAliveStatusEffect(StatusEffectType effectType) => GetAliveEffect(effectType) != null;

    public StatusEffect? GetAliveEffect(StatusEffectType effectType) =>
        GetAliveEffect(statusEffects, effectType) ?? GetAliveEffect(reserveStatusEffects, effectType);

    /// <summary>
    /// Returns the sum of the values of all effects with this type and this second value, for example a skill id. Ignores effects that have ended.
    /// </summary>
    public float GetAliveEffectValue2TotalValue(StatusEffectType effectType, float effectValue2) =>
        SumValues(statusEffects, effectType, effectValue2) + SumValues(reserveStatusEffects, effectType, effectValue2);

    /// <summary>Decides at random whether a normal attack is followed by another one. The effect's value is the chance in percent.</summary>
    public bool DiceExtraNormalAttack() =>
        GetAliveEffect(StatusEffectType.ExtraNormalAttack) is { } extra && extra.GetEffectValue() >= World.Current.GameRandom.Percent();

    /// <summary>Returns the effects that haven't ended, oldest first.</summary>
    private IEnumerable<StatusEffect> GetAliveEffects() => statusEffects.Concat(reserveStatusEffects).Where(static effect => !effect.IsExpired);

    private static StatusEffect? GetAliveEffect(List<StatusEffect> effects, StatusEffectType effectType)
    {
        foreach (var effect in effects)
            if (!effect.IsExpired && effect.EffectType == effectType) return effect;
        return null;
    }

    private static float SumValues(List<StatusEffect> effects, StatusEffectType effectType, float effectValue2)
    {
        var sum = 0f;
        foreach (var effect in effects)
            if (!effect.IsExpired && effect.EffectType == effectType && IsSame(effect.EffectData.EffectValue2, effectValue2))
                sum += effect.GetEffectValue();
        return sum;
    }

    private static bool IsSame(float a, float b) =>
        MathF.Abs(b - a) < Math.Max(0.000001f * Math.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);
}
