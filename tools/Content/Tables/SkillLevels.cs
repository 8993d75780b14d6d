using System.Globalization;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tools.Content.Atlases;

namespace Karvex.Tools.Content.Tables;

/// <summary>The levels of skills and their status effects: 1 to 5 for heroes and pets, and one for each grade of an artifact.</summary>
internal static class SkillLevels
{
    private static readonly double[] PowerRates = [1, 1.12, 1.26, 1.42, 1.6];
    private static readonly double[] EffectRates = [1, 1.1, 1.2, 1.35, 1.5];

    /// <summary>Changes to skills besides their power: the skill, the level from which the change applies, the column and its new value.</summary>
    /// <remarks>A later entry for the same column replaces an earlier one.</remarks>
    private static readonly (int Skill, int Level, string Column, string Value)[] Gains =
    [
        (501, 3, "SelfStatusEffectIds", "142"),
        (501, 5, "SelfStatusEffectIds", "143"),
        (701, 3, "SelfStatusEffectIds", "164"),
        (1201, 4, "ProjectileCount", "5"),
        (1701, 5, "TargetCount", "3"),
        (1901, 4, "TargetCount", "4"),
        (2101, 4, "SummonCount", "3"),
        (2401, 3, "MaxChainCount", "4"),
        (2401, 5, "MaxChainCount", "6"),
        (50002, 5, "TargetCount", "6"),
        (50003, 4, "TargetCount", "4"),
        .. Enumerable.Range(2, Artifacts.SkillLevels - 1).Select(static level => (61001, level, "StatusEffectIds", $"{411 + level}")),
    ];

    /// <summary>The types of status effects that don't become stronger with the skill's level, such as stances.</summary>
    private static readonly StatusEffectType[] Fixed =
    [
        StatusEffectType.WheelWind, StatusEffectType.StandingFire, StatusEffectType.StandingFireAttackSpeed,
        StatusEffectType.StandInPlaceDuration, StatusEffectType.KnockBack, StatusEffectType.KnockbackJump,
        StatusEffectType.StealMp, StatusEffectType.BattleGold, StatusEffectType.Execution, StatusEffectType.ReleaseDebuff,
    ];

    /// <summary>The types of skills whose status effects are the same at every level, because the game applies them without a level.</summary>
    private static readonly SkillType[] WithoutEffectLevels =
        [SkillType.WheelWind, SkillType.StandingFire, SkillType.StandInPlaceDuration, SkillType.TeleportTargetAttack];

    public static IEnumerable<object> Skills() =>
        from skill in GrowingSkills()
        from level in Enumerable.Range(1, Artifacts.HasSkill(skill["Id"]) ? Artifacts.SkillLevels : PowerRates.Length)
        select Grown(skill, level);

    private static object Grown(Dictionary<string, string> skill, int level)
    {
        var id = int.Parse(skill["Id"]);
        string Cell(string column) =>
            Gains.LastOrDefault(gain => gain.Skill == id && gain.Level <= level && gain.Column == column).Value ?? skill[column];
        // Use the last rate for the highest levels. Only artifact skills have so many levels, and their power is 0.
        double Power(string column) => Number(skill[column]) * PowerRates[Math.Min(level, PowerRates.Length) - 1];
        return new
        {
            Id = id, Level = level,
            Power = Power("Power"), SecondPower = Power("SecondPower"), ProjectilePower = Power("ProjectilePower"),
            SkillType = Cell("SkillType"),
            AddFixedDamageRate = Cell("AddFixedDamageRate"),
            AddPhysicalArmorPenetration = Cell("AddPhysicalArmorPenetration"),
            AddMagicalArmorPenetration = Cell("AddMagicalArmorPenetration"),
            StatusEffectIds = Cell("StatusEffectIds"), StatusEffectLevels = HasEffectLevels(skill) ? Levels(Cell("StatusEffectIds"), level) : [],
            SelfStatusEffectIds = Cell("SelfStatusEffectIds"),
            ProjectileStatusEffectIds = Cell("ProjectileStatusEffectIds"),
            ProjectileStatusEffectLevels = Levels(Cell("ProjectileStatusEffectIds"), level),
            ProjectileAllyStatusEffectIds = Cell("ProjectileAllyStatusEffectIds"),
            ProjectileName = "", SecondProjectileName = "",
            IsStatusEffectAura = Cell("IsStatusEffectAura"), ProjectileDuration = 0,
            TargetCount = Cell("TargetCount"), ProjectileCount = Cell("ProjectileCount"), MaxChainCount = Cell("MaxChainCount"),
            SkillCastCondition1 = "None", SkillCastConditionValue1 = "",
            IsProjectileDestroyCollide = Cell("IsProjectileDestroyCollide"), ProjectileDestroyCollide = Cell("ProjectileDestroyCollide"),
            DescKey = Cell("DescKey"), SummonCount = Cell("SummonCount"),
            ProjectileReflectCount = 0, ProjectileReflectRadius = 0, ProjectileReflectDamageReduceRate = 0,
            ProjectilePenetrationDamageReduceRate = 0, AnimationName = "", SecondSkillId = 0,
        };
    }

    /// <summary>Returns the levels of status effects. Higher levels increase the value of an effect, or the duration if there is no value.</summary>
    /// <remarks>For fear, only the duration increases, because the value is the distance that a unit runs.</remarks>
    public static IEnumerable<object> StatusEffects()
    {
        // Leave out skills that switch to other status effects at higher levels, because each of these effects needs only one level.
        var used = GrowingSkills()
            .Where(skill => !Gains.Any(gain => $"{gain.Skill}" == skill["Id"] && gain.Column == "StatusEffectIds"))
            .SelectMany(skill => new[] { HasEffectLevels(skill) ? skill["StatusEffectIds"] : "", skill["ProjectileStatusEffectIds"] })
            .SelectMany(ids => ids.Split('@'))
            .ToHashSet();
        return
            from effect in Sheet.Read("StatusEffect")
            where used.Contains(effect["Id"])
            let type = Enum.Parse<StatusEffectType>(effect["EffectType"])
            where !Fixed.Contains(type)
            from level in Enumerable.Range(2, EffectRates.Length - 1)
            let lasts = Number(effect["EffectValue"]) == 0 || type == StatusEffectType.Fear
            select (object)new
            {
                Id = effect["Id"], Level = level,
                EffectValue = lasts ? 0 : Number(effect["EffectValue"]) * EffectRates[level - 1],
                Duration = lasts ? Number(effect["Duration"]) * EffectRates[level - 1] : 0,
            };
    }

    /// <summary>Returns the skills that have levels. The skills of monsters, synergies and items have no levels.</summary>
    private static IEnumerable<Dictionary<string, string>> GrowingSkills()
    {
        var heroSkills = Heroes.Drawable().SelectMany(hero => hero["OpenSkillId"].Split('@')).ToHashSet();
        return Sheet.Read("Skill").Where(skill => heroSkills.Contains(skill["Id"]) || skill["IsPetSkill"] == "1" || Artifacts.HasSkill(skill["Id"]));
    }

    private static bool HasEffectLevels(Dictionary<string, string> skill) =>
        !WithoutEffectLevels.Contains(Enum.TryParse<SkillType>(skill["SkillType"], out var kind)
            ? kind
            : throw new ContentException($"Skill {skill["Id"]} is of kind \"{skill["SkillType"]}\", which SkillType does not know."));

    /// <summary>Returns the level of each status effect, which is the same as the skill's level.</summary>
    /// <returns>An empty list for level 1, because the table StatusEffect contains the values of level 1.</returns>
    private static IEnumerable<int> Levels(string ids, int level) =>
        ids.Length == 0 || level == 1 ? [] : Enumerable.Repeat(level, ids.Split('@').Length);

    private static double Number(string cell) => double.Parse(cell, CultureInfo.InvariantCulture);
}
