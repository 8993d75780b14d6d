/*
 * Supplies the values for tokens about a promotion: its stat changes, its status effects and the
 * skill level it brings. The stat and effect entries read the promotion's own row. The entries
 * built by Level and LevelEffect go through FindLevel to the table row of the hero's first open
 * skill at the promotion's skill level. SkillGrowth handles "skill_growth" by comparing whole
 * skill descriptions instead of a single field.
 */
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Misc.DescriptionValue;

namespace Karvex.Misc;

/// <summary>Defines the tokens (placeholders) in texts about what a hero gains from a promotion.</summary>
internal static class GradeAbilityWords
{
    /// <summary>
    /// The words ending in "_four", "_three" and "_two" must stay before
    /// "ability_status_effect_value", which they contain; otherwise their tokens would show the
    /// first slot. The slot comes from the word and the effect from the token's number:
    /// "ability_status_effect_value_two_1" reads slot 2 of the first effect.
    /// </summary>
    public static readonly DescriptionWord<ClientCharacterGradeAbility>[] All =
    [
        new("ability_status_value", (row, at, _) => Stat(row.StatusValueList, row.StatusTypeList, row.ChangeStatusTypeList, at.First)),
        new("ability_status_effect_value_four", (row, at, data) => EffectValue(data.Effect(row.StatusEffectIdList, at.First), 4)),
        new("ability_status_effect_value_three", (row, at, data) => EffectValue(data.Effect(row.StatusEffectIdList, at.First), 3)),
        new("ability_status_effect_value_two", (row, at, data) => EffectValue(data.Effect(row.StatusEffectIdList, at.First), 2)),
        new("ability_status_effect_value", (row, at, data) => EffectValue(data.Effect(row.StatusEffectIdList, at.First))),
        new("skill_growth", (row, _, data) => SkillGrowth.Tell(row, data)),
        Level("skill_level_power", level => Percent(level.Power)),
        Level("skill_level_projectile_power", level => Percent(level.ProjectilePower)),
        Level("skill_level_projectile_target_count", level => Write(level.TargetCount)),
        LevelEffect("skill_level_projectile_status_effect_value", level => level.ProjectileStatusEffectList, effect => EffectValue(effect)),
        LevelEffect("skill_level_projectile_ally_status_effect_value", level => level.ProjectileAllyStatusEffectList, effect => EffectValue(effect)),
        LevelEffect("skill_level_projectile_ally_status_effect_duration", level => level.ProjectileAllyStatusEffectList, Duration),
        LevelEffect("skill_level_projectile_status_effect_duration", level => level.ProjectileStatusEffectList, Duration),
        LevelEffect("skill_level_self_status_effect_value", level => level.SelfStatusEffectList, effect => EffectValue(effect)),
        LevelEffect("skill_level_self_status_effect_duration", level => level.SelfStatusEffectList, Duration),
        LevelEffect("skill_level_status_effect_value", level => level.StatusEffectList, effect => EffectValue(effect)),
        LevelEffect("skill_level_status_effect_duration", level => level.StatusEffectList, Duration),
        Level("skill_level_second_power", level => Percent(level.SecondPower)),
        Level("skill_level_add_fixed_damage_rate", level => Percent(level.AddFixedDamageRate)),
        Level("skill_level_add_physical_armor_penetration", level => Percent(level.AddPhysicalArmorPenetration)),
        Level("skill_level_add_magical_armor_penetration", level => Percent(level.AddMagicalArmorPenetration)),
        Level("skill_level_projectile_reflect_count", level => Write(level.ProjectileReflectCount)),
        Level("skill_level_projectile_reflect_radius", level => Write(level.ProjectileReflectRadius)),
        Level("skill_level_projectile_reflect_damage_reduce_rate", level => Percent(level.ProjectileReflectDamageReduceRate)),
    ];

    /// <summary>
    /// Builds an entry that ignores the token's numbers, as the row already determines the skill
    /// and its level. A Power of 1.65 is written as "165".
    /// </summary>
    private static DescriptionWord<ClientCharacterGradeAbility> Level(string word, Func<ClientSkillLevelData, string> write) =>
        new(word, (row, _, data) => FindLevel(row, data) is { } level ? write(level) : null);

    /// <summary>
    /// The token's first number selects an effect from the list that the level row provides.
    /// Duration can be passed directly as the last argument, but EffectValue needs a lambda because
    /// a method with an optional parameter doesn't convert to this delegate type.
    /// </summary>
    private static DescriptionWord<ClientCharacterGradeAbility> LevelEffect(
        string word, Func<ClientSkillLevelData, List<int>> list, Func<ClientStatusEffectData?, string?> write) =>
        new(word, (row, at, data) => FindLevel(row, data) is { } level ? write(data.Effect(list(level), at.First)) : null);

    /// <summary>
    /// Only the first open skill counts, as in SkillGrowth. Returns null if the hero is unknown,
    /// has no open skill, or the store has no row for that level; the token then stays in the text.
    /// </summary>
    private static ClientSkillLevelData? FindLevel(ClientCharacterGradeAbility row, IUICommonDataStore data) =>
        data.GetCharacterData(row.CharacterId)?.GetOpenSkillIds() is [var skillId, ..] ? data.GetSkillLevelData(skillId, row.SkillLevel) : null;
}
