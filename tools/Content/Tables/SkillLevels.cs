using System.Globalization;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Tools.Content.Atlases;

namespace Karvex.Tools.Content.Tables;

/// <summary>How skills and their status effects grow: those of heroes and guardians from level 1 to 5, those of artifacts with every grade.</summary>
internal static class SkillLevels
{
    private static readonly double[] PowerRates = [1, 1.12, 1.26, 1.42, 1.6];
    private static readonly double[] EffectRates = [1, 1.1, 1.2, 1.35, 1.5];

    /// <summary>What a skill gains from a level on, besides power. A later entry of a skill replaces the earlier one.</summary>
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

    /// <summary>Stances, and effects whose kind reads the value of the base row only.</summary>
    private static readonly StatusEffectType[] Fixed =
    [
        StatusEffectType.WheelWind, StatusEffectType.StandingFire, StatusEffectType.StandingFireAttackSpeed,
        StatusEffectType.StandInPlaceDuration, StatusEffectType.KnockBack, StatusEffectType.KnockbackJump,
        StatusEffectType.StealMp, StatusEffectType.BattleGold, StatusEffectType.Execution, StatusEffectType.ReleaseDebuff,
    ];

    /// <summary>Units that cast these give themselves the effects as they stand, at every level.</summary>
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
        // An artifact's skill has more levels than rates, and no power.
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

    /// <summary>They grow in value. What has none lasts longer, and so does fear, whose value is how far somebody runs.</summary>
    public static IEnumerable<object> StatusEffects()
    {
        // A skill that names other effects at higher levels needs no levels of them.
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

    /// <summary>Monsters, synergies and items use their skills as they stand in the skill table.</summary>
    private static IEnumerable<Dictionary<string, string>> GrowingSkills()
    {
        var heroSkills = Heroes.Drawable().SelectMany(hero => hero["OpenSkillId"].Split('@')).ToHashSet();
        return Sheet.Read("Skill").Where(skill => heroSkills.Contains(skill["Id"]) || skill["IsPetSkill"] == "1" || Artifacts.HasSkill(skill["Id"]));
    }

    private static bool HasEffectLevels(Dictionary<string, string> skill) =>
        !WithoutEffectLevels.Contains(Enum.TryParse<SkillType>(skill["SkillType"], out var kind)
            ? kind
            : throw new ContentException($"Skill {skill["Id"]} is of kind \"{skill["SkillType"]}\", which SkillType does not know."));

    /// <summary>Level 1 is the base row of an effect and needs no entry.</summary>
    private static IEnumerable<int> Levels(string ids, int level) =>
        ids.Length == 0 || level == 1 ? [] : Enumerable.Repeat(level, ids.Split('@').Length);

    private static double Number(string cell) => double.Parse(cell, CultureInfo.InvariantCulture);
}
