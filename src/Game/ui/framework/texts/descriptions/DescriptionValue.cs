/*
 * Turns table values into the text that replaces description tokens, and looks up the skills and
 * effects that hold them. The lookups take positions counted from 1 and return null for a position
 * outside the list. The formatters pass that null on, so DescriptionFiller leaves the token in
 * place. Signs are dropped from stat changes and effect values.
 */
using System.Globalization;
using Karvex.Battle.StatusEffects;
using Karvex.Data.Client;
using Karvex.UI;

namespace Karvex.Misc;

/// <summary>Formats table values for descriptions. Most percentages are stored as fractions.</summary>
internal static class DescriptionValue
{
    /// <summary>
    /// Seven significant digits hide float noise, so a product a hair off 184.8 still reads
    /// "184.8". From 10,000,000 on, G7 switches to exponents ("1E+07"). The invariant culture
    /// guarantees the decimal point that SkillGrowth's number pattern expects.
    /// </summary>
    public static string Write(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    public static string Write(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Adds no "%" sign: 0.15 becomes "15", and the description has to supply the sign.
    /// </summary>
    public static string Percent(float value) => Write(value * 100);

    public static string? EffectValue(ClientStatusEffectData? effect, int slot = 1) => effect == null ? null : Write(EffectNumber(effect, slot));

    public static string? Duration(ClientStatusEffectData? effect) => effect == null ? null : Write(effect.Duration);

    public static string? Period(ClientStatusEffectData? effect) => effect == null ? null : Write(effect.Period);

    /// <summary>
    /// Written as stored, without the factor of 100 that Percent applies.
    /// </summary>
    public static string? Rate(ClientStatusEffectData? effect) => effect == null ? null : Write(effect.Rate);

    public static string? CastCondition(ClientSkillData? skill) =>
        skill == null ? null : Percent(CodeHelper.FloatParse(skill.SkillCastConditionValue1));

    /// <summary>Formats the stat change at position <paramref name="number"/>, counted from 1, in three parallel lists.</summary>
    public static string? Stat(List<float> values, List<CharacterStatusType> stats, List<ChangeStatusType> changes, int number)
    {
        if (!Has(values, number) || !Has(stats, number) || !Has(changes, number)) return null;
        // A whole number needs both conditions: an integer stat whose change type isn't Value is
        // still written as a percentage, so 0.1 gives "10".
        return Stat(values[number - 1], changes[number - 1] == ChangeStatusType.Value && stats[number - 1].IsUseIntegerValue());
    }

    /// <summary>Formats a stat change without its sign. Only the stat determines whether the value is converted to a percentage.</summary>
    public static string? Stat(List<float> values, List<CharacterStatusType> stats, int number) =>
        Has(values, number) && Has(stats, number) ? Stat(values[number - 1], stats[number - 1].IsUseIntegerValue()) : null;

    public static ClientStatusEffectData? Effect(this IUICommonDataStore dataStore, List<int>? ids, int number) =>
        ids != null && Has(ids, number) ? dataStore.GetStatusEffectData(ids[number - 1]) : null;

    /// <summary>
    /// Returns the effect at position <paramref name="number"/> (counted from 1) with the values of its level, or null if there is none.
    /// </summary>
    public static ClientStatusEffectData? Effect(this IUICommonDataStore dataStore, List<int> ids, List<int> levels, int number)
    {
        var effect = dataStore.Effect(ids, number);
        if (effect == null || !Has(levels, number)) return effect;
        if (dataStore.GetStatusEffectLevelData(effect.Id, levels[number - 1]) is not { } level) return effect;
        // ChangeLevelData is called on the result of Copy, not on the store's own object, which
        // the lookup without levels returns as it is.
        var own = effect.Copy();
        own.ChangeLevelData(level);
        return own;
    }

    public static ClientSkillData? Skill(this IUICommonDataStore dataStore, List<int> ids, int number) =>
        Has(ids, number) ? dataStore.GetSkillData(ids[number - 1]) : null;

    /// <summary>
    /// The lower bound is tested first, so the 0 of a missing number ends the check before the list
    /// is touched.
    /// </summary>
    private static bool Has<T>(List<T> list, int number) => number >= 1 && number <= list.Count;

    private static string Stat(float value, bool isWhole) => isWhole ? Write(Math.Abs(value)) : Percent(Math.Abs(value));

    /// <summary>
    /// Reads the value in the given slot without its sign; a slot other than 2, 3 or 4 means
    /// EffectValue. A stored -0.25 becomes 25 if it counts as a percentage, otherwise 0.25.
    /// </summary>
    private static float EffectNumber(ClientStatusEffectData effect, int slot)
    {
        var value = Math.Abs(slot switch
        {
            2 => effect.EffectValue2,
            3 => effect.EffectValue3,
            4 => effect.EffectValue4,
            _ => effect.EffectValue,
        });
        // Two effect types mix plain numbers and fractions, so for them the slot decides. For
        // other types the type alone decides, whatever the slot.
        var isPercent = effect.GetEffectType() switch
        {
            StatusEffectType.CrossbowSkillAttack => slot is 2 or 4,
            StatusEffectType.AmazonBoomerangReflect => slot is 3,
            var type => !type.IsApplyValueSimple(),
        };
        return isPercent ? value * 100 : value;
    }
}
