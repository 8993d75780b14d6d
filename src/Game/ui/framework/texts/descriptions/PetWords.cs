/*
 * Supplies the values for tokens in a pet's skill description. Apart from the rate taken from the
 * pet's own row, values come from the table row of the skill's level if there is one, otherwise
 * from the skill itself. Skill applies this rule to plain values, TargetEffect and
 * ProjectileEffect to status effects.
 */
using Karvex.Data.Client;
using Karvex.UI;
using static Karvex.Misc.DescriptionValue;

namespace Karvex.Misc;

/// <summary>Defines the tokens (placeholders) in the description of a pet's skill.</summary>
internal static class PetWords
{
    /// <summary>
    /// No word here contains another, so the order is free as long as that holds. Matching is
    /// case-sensitive, which matters for "summonCount".
    /// </summary>
    public static readonly DescriptionWord<ClientPetData>[] All =
    [
        Skill("pet_skill_power", level => Percent(level.Power), skill => Percent(skill.Power)),
        new("pet_status_value_rate", (row, _, _) => Percent(row.MaxPlayerStatusValueRate)),
        Skill("pet_skill_projectile_duration", level => Write(level.ProjectileDuration), skill => Write(skill.ProjectileDuration)),
        new("pet_skill_status_value", (row, at, data) => EffectValue(TargetEffect(row, at.First, data))),
        new("pet_skill_status_duration", (row, at, data) => Duration(TargetEffect(row, at.First, data))),
        Skill("pet_skill_summonCount", level => Write(level.SummonCount), skill => Write(skill.SummonCount)),
        new("pet_skill_projectile_status_duration", (row, at, data) => Duration(ProjectileEffect(row, at.First, data))),
        new("pet_skill_projectile_status_value", (row, at, data) => EffectValue(ProjectileEffect(row, at.First, data))),
    ];

    /// <summary>
    /// Returns a token for a value of the pet's skill. Uses the skill's basic value if there is no table row for the skill's level.
    /// </summary>
    private static DescriptionWord<ClientPetData> Skill(
        string word, Func<ClientSkillLevelData, string> writeLevel, Func<ClientSkillData, string> writeSkill) =>
        new(word, (row, _, data) =>
            data.GetSkillLevelData(row.SkillId, row.SkillLevel) is { } level ? writeLevel(level)
            : data.GetSkillData(row.SkillId) is { } skill ? writeSkill(skill)
            : null);

    /// <summary>
    /// With a level row, the effect also gets the values of its own level; the basic list is used
    /// without effect levels. A position missing from the level row gives null and doesn't fall
    /// back to the skill.
    /// </summary>
    private static ClientStatusEffectData? TargetEffect(ClientPetData row, int number, IUICommonDataStore data) =>
        data.GetSkillLevelData(row.SkillId, row.SkillLevel) is { } level
            ? data.Effect(level.StatusEffectList, level.StatusEffectLevelList, number)
            : data.Effect(data.GetSkillData(row.SkillId)?.StatusEffectList, number);

    /// <summary>
    /// Follows the same rule as TargetEffect, but with the effects of the projectile.
    /// </summary>
    private static ClientStatusEffectData? ProjectileEffect(ClientPetData row, int number, IUICommonDataStore data) =>
        data.GetSkillLevelData(row.SkillId, row.SkillLevel) is { } level
            ? data.Effect(level.ProjectileStatusEffectList, level.ProjectileStatusEffectLevelList, number)
            : data.Effect(data.GetSkillData(row.SkillId)?.ProjectileStatusEffectList, number);
}
