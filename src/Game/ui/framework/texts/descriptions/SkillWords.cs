/*
 * Supplies the values for tokens in a skill's own description. The skill is already known, so a
 * token's first number selects an effect, not a skill as in BattleItemWords and SynergyWords. The
 * unit is needed for a single entry, which reads the unit's ability at grade 0.
 */
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Misc.DescriptionValue;

namespace Karvex.Misc;

/// <summary>A skill, and the unit that has the skill. The unit is null if it is unknown.</summary>
internal readonly record struct SkillOfUnit(ClientSkillData Skill, ClientCharacterData? Unit);

internal static class SkillWords
{
    /// <summary>
    /// The order matters: "second_projectile_status_effect_value" contains
    /// "projectile_status_effect_value", which contains "status_effect_value". The "self_" words
    /// must also precede the plain ones. Without a unit, the grade-zero entry returns null and its
    /// token stays in the text.
    /// </summary>
    public static readonly DescriptionWord<SkillOfUnit>[] All =
    [
        new("skill_power", (of, _, _) => Percent(of.Skill.Power)),
        new("projectile_power", (of, _, _) => Percent(of.Skill.ProjectilePower)),
        new("skill_second_power", (of, _, _) => Percent(of.Skill.SecondPower)),
        new("grade_zero_ability_status_effect_1", (of, at, data) =>
            EffectValue(of.Unit == null ? null : data.Effect(data.GetCharacterGradeAbility(of.Unit.Id, 0)?.StatusEffectIdList, at.First))),
        new("second_projectile_status_effect_value", (of, at, data) => EffectValue(SecondProjectileEffect(of.Skill, at.First, data))),
        new("second_projectile_status_effect_duration", (of, at, data) => Duration(SecondProjectileEffect(of.Skill, at.First, data))),
        new("projectile_status_effect_value", (of, at, data) => EffectValue(ProjectileEffect(of.Skill, at.First, data))),
        new("projectile_status_effect_duration", (of, at, data) => Duration(ProjectileEffect(of.Skill, at.First, data))),
        new("projectile_duration", (of, _, _) => Write(of.Skill.ProjectileDuration)),
        new("self_status_effect_value", (of, at, data) => EffectValue(data.Effect(of.Skill.SelfStatusEffectList, at.First))),
        new("self_status_effect_duration", (of, at, data) => Duration(data.Effect(of.Skill.SelfStatusEffectList, at.First))),
        new("status_effect_value", (of, at, data) => EffectValue(data.Effect(of.Skill.StatusEffectList, of.Skill.StatusEffectLevelList, at.First))),
        new("status_effect_duration", (of, at, data) => Duration(data.Effect(of.Skill.StatusEffectList, of.Skill.StatusEffectLevelList, at.First))),
    ];

    /// <summary>
    /// The id and the level are read at the same position of two parallel lists. If the level list
    /// is shorter, the effect keeps its basic values.
    /// </summary>
    private static ClientStatusEffectData? ProjectileEffect(ClientSkillData skill, int number, IUICommonDataStore data) =>
        data.Effect(skill.ProjectileStatusEffectList, skill.ProjectileStatusEffectLevelList, number);

    private static ClientStatusEffectData? SecondProjectileEffect(ClientSkillData skill, int number, IUICommonDataStore data) =>
        data.Effect(skill.SecondProjectileStatusEffectList, skill.ProjectileStatusEffectLevelList, number);
}
