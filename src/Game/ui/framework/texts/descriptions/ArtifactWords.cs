/*
 * Lists the tokens that artifact descriptions may contain and how each gets its number from the
 * artifact's row. AutoSetValuesGradeArtifactDesc hands the list to DescriptionFiller together with
 * the row and the data store. Entries read the row directly or follow its ids to skills and status
 * effects.
 */
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Misc.DescriptionValue;

namespace Karvex.Misc;

internal static class ArtifactWords
{
    /// <summary>
    /// Each entry pairs a token name with a function of the row, the numbers in the token and the
    /// data store. The names must match those written in the description texts.
    /// </summary>
    public static readonly DescriptionWord<ClientArtifactData>[] All =
    [
        new("artifact_status_value", (row, at, _) => Stat(row.StatusValueList, row.StatusTypeList, row.ChangeStatusTypeList, at.First)),
        new("skill_cast_condition_1", (row, at, data) => CastCondition(data.Skill(row.SkillIdList, at.First))),
        new("artifact_status_effect_duration", (row, at, data) => Duration(data.Effect(row.StatusEffectIdList, at.First))),
        new("artifact_effect_value", (row, _, _) => OwnValue(row)),
        new("artifact_more_status_value", (row, at, _) => Stat(row.MoreStatusValueList, row.MoreStatusTypeList, at.First)),
        // In tokens about a skill's effect, such as <$artifact_skill_status_effect_value_1>, the number selects both the skill and the effect.
        new("artifact_skill_level_status_effect_duration", (row, at, data) => Duration(LevelEffect(row, at.First, data))),
        new("artifact_skill_level_status_effect_value", (row, at, data) => EffectValue(LevelEffect(row, at.First, data))),
        new("artifact_skill_status_effect_value", (row, at, data) => EffectValue(SkillEffect(row, at.First, data))),
        new("artifact_skill_status_effect_duration", (row, at, data) => Duration(SkillEffect(row, at.First, data))),
        new("artifact_status_effect_period", (row, at, data) => Period(data.Effect(row.StatusEffectIdList, at.First))),
        new("artifact_status_effect_value", (row, at, data) => EffectValue(data.Effect(row.StatusEffectIdList, at.First))),
        new("artifact_more_status_effect_value", (row, at, data) => EffectValue(data.Effect(row.MoreStatusEffectIdList, at.First))),
        new("skill_cooldown", (row, at, data) => data.Skill(row.SkillIdList, at.First) is { } skill ? Write(skill.CoolDownTime) : null),
        // The table's range includes both sides of the caster, so show only half of it.
        new("target_range", (row, at, data) => data.Skill(row.SkillIdList, at.First) is { } skill ? Write(skill.TargetRange / 2) : null),
    ];

    /// <summary>
    /// The sign is dropped, so the description's wording has to say whether the value rises or
    /// falls. With -0.2, the three listed effect types pass 0.2 to Percent; all others pass it to
    /// Write.
    /// </summary>
    private static string OwnValue(ClientArtifactData row) =>
        row.EArtifactEffectType is ArtifactEffectType.IncreaseAttackSpeedStage or ArtifactEffectType.BattleGradeDamageIncrease
            or ArtifactEffectType.SynergyCountPowerUp
            ? Percent(Math.Abs(row.EffectValue))
            : Write(Math.Abs(row.EffectValue));

    /// <summary>
    /// The number is used twice: 2 selects a skill by number 2, then an effect by number 2 from
    /// that skill's own list.
    /// </summary>
    private static ClientStatusEffectData? SkillEffect(ClientArtifactData row, int number, IUICommonDataStore data) =>
        data.Effect(data.Skill(row.SkillIdList, number)?.StatusEffectList, number);

    /// <summary>
    /// Takes the effect from the skill's data at the artifact's SkillLevel, not from the skill's
    /// own list. Without a skill there is no id to look up, so the result is null.
    /// </summary>
    private static ClientStatusEffectData? LevelEffect(ClientArtifactData row, int number, IUICommonDataStore data) =>
        data.Skill(row.SkillIdList, number) is { } skill
            ? data.Effect(data.GetSkillLevelData(skill.Id, row.SkillLevel)?.StatusEffectList, number)
            : null;
}
