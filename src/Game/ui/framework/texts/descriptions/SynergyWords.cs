/*
 * Supplies the values for tokens in a battle synergy's description. The entries read the synergy's
 * row directly, or follow its ids to skills and status effects in the data store. The "more_"
 * entries use a second set of lists in the same row.
 */
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Misc.DescriptionValue;

namespace Karvex.Misc;

internal static class SynergyWords
{
    /// <summary>
    /// Words with a "more_" or "skill_" prefix must precede the shorter words they contain. With
    /// "status_value" first, "more_status_value_1" would show a value from the wrong list. A single
    /// number is enough for "skill_power" and "skill_cooldown": "skill_power_2" is the power of the
    /// second skill.
    /// </summary>
    public static readonly DescriptionWord<ClientBattleSynergy>[] All =
    [
        new("more_status_value", (row, at, _) => Stat(row.MoreStatusValueList, row.MoreStatusTypeList, row.MoreChangeStatusTypeList, at.First)),
        new("status_value", (row, at, _) => Stat(row.StatusValueList, row.StatusTypeList, row.ChangeStatusTypeList, at.First)),
        // In tokens about a skill's effect, the first number selects the skill, and the second number selects the effect.
        new("skill_projectile_status_effect_value", (row, at, data) =>
            EffectValue(data.Effect(data.Skill(row.SkillIdList, at.First)?.ProjectileStatusEffectList, at.Second))),
        new("skill_status_effect_value", (row, at, data) => EffectValue(SkillEffect(row, at, data))),
        new("skill_status_effect_overlap_count", (row, at, data) => SkillEffect(row, at, data) is { } effect ? Write(effect.OverlapCount) : null),
        new("skill_status_effect_rate", (row, at, data) => Rate(SkillEffect(row, at, data))),
        new("skill_status_effect_duration", (row, at, data) => Duration(SkillEffect(row, at, data))),
        new("skill_power", (row, at, data) => data.Skill(row.SkillIdList, at.First) is { } skill ? Percent(skill.Power) : null),
        new("skill_cooldown", (row, at, data) => data.Skill(row.SkillIdList, at.First) is { } skill ? Write(skill.CoolDownTime) : null),
        new("more_status_effect_value", (row, at, data) => EffectValue(data.Effect(row.MoreStatusEffectIdList, at.First))),
        new("status_effect_value", (row, at, data) => EffectValue(data.Effect(row.StatusEffectIdList, at.First))),
        new("skill_cast_condition_1", (row, at, data) => CastCondition(data.Skill(row.SkillIdList, at.First))),
        new("status_effect_rate", (row, at, data) => Rate(data.Effect(row.StatusEffectIdList, at.First))),
    ];

    /// <summary>
    /// Needs both numbers of the token. With only one, the second is 0, which is no valid position,
    /// so the result is null.
    /// </summary>
    private static ClientStatusEffectData? SkillEffect(ClientBattleSynergy row, TokenNumbers at, IUICommonDataStore data) =>
        data.Effect(data.Skill(row.SkillIdList, at.First)?.StatusEffectList, at.Second);
}
