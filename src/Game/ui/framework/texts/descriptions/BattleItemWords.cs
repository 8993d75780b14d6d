/*
 * Supplies the values for tokens in a battle item's description. DescriptionFiller.Fill picks the
 * first entry of All whose word occurs in the token and calls its function with the item's row and
 * the token's numbers. The functions look up effects and skills by position and format them with
 * DescriptionValue.
 */
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Misc.DescriptionValue;

namespace Karvex.Misc;

internal static class BattleItemWords
{
    /// <summary>
    /// Longer words come first: if "status_effect_value" stood before "status_effect_value_two",
    /// the latter's tokens would show slot 1. The digit in "skill_cast_condition_1" is also read as
    /// the token's first number, so it selects the first skill.
    /// </summary>
    public static readonly DescriptionWord<ClientBattleItem>[] All =
    [
        new("status_value", (row, at, _) => Stat(row.StatusValueList, row.StatusTypeList, row.ChangeStatusTypeList, at.First)),
        // In tokens about a skill's effect, the first number selects the skill, and the second number selects the effect.
        new("skill_projectile_status_effect_value", (row, at, data) =>
            EffectValue(data.Effect(data.Skill(row.SkillIdList, at.First)?.ProjectileStatusEffectList, at.Second))),
        new("skill_status_effect_value", (row, at, data) => EffectValue(SkillEffect(row, at, data))),
        new("skill_status_effect_rate", (row, at, data) => Rate(SkillEffect(row, at, data))),
        new("skill_status_effect_duration", (row, at, data) => Duration(SkillEffect(row, at, data))),
        new("status_effect_duration", (row, at, data) => Duration(data.Effect(row.StatusEffectIdList, at.First))),
        new("status_effect_value_two", (row, at, data) => EffectValue(data.Effect(row.StatusEffectIdList, at.First), 2)),
        new("status_effect_value", (row, at, data) => EffectValue(data.Effect(row.StatusEffectIdList, at.First))),
        new("status_effect_period", (row, at, data) => Period(data.Effect(row.StatusEffectIdList, at.First))),
        new("skill_cast_condition_1", (row, at, data) => CastCondition(data.Skill(row.SkillIdList, at.First))),
        new("status_effect_rate", (row, at, data) => Rate(data.Effect(row.StatusEffectIdList, at.First))),
    ];

    /// <summary>
    /// For numbers 2 and 1, takes the second skill of the item and that skill's first effect. A
    /// missing skill or number gives null.
    /// </summary>
    private static ClientStatusEffectData? SkillEffect(ClientBattleItem row, TokenNumbers at, IUICommonDataStore data) =>
        data.Effect(data.Skill(row.SkillIdList, at.First)?.StatusEffectList, at.Second);
}
