/*
 * Declares the consistency rules for skills, status effects and their levels. The chained checks
 * follow ids to other tables and names to prefabs, sounds and sprites. The methods below add rules
 * in which one column decides what another one must hold, such as the kind of a skill or the
 * condition for casting it. They read a single row and report to the Checker, so their order
 * doesn't matter.
 */
using System.Globalization;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Tools.Content.Check.Rules;

/// <summary>
/// Columns that occur in both Skill and SkillLevelData are listed once for each table, so a new
/// reference in both needs two entries.
/// </summary>
internal static class SkillRules
{
    /// <summary>
    /// These folders are combined with the names in the cells, so they have to change when the
    /// assets are moved.
    /// </summary>
    private const string Projectiles = "Assets/Prefabs/Battle/Projectile/";
    private const string Effects = "Assets/Prefabs/Battle/VisualEffect/";
    /// <summary>
    /// Sounds are checked with an empty extension, unlike the prefabs, which are checked with
    /// .prefab.
    /// </summary>
    private const string Sounds = "Assets/Sound/Fx/";

    /// <summary>
    /// SameLength keeps lists in step that belong together by position, such as the ids of status
    /// effects and their levels.
    /// </summary>
    public static readonly TableRules[] All =
    [
        new TableRules<ClientSkillData>("Skill").Key("Id").NeverNegative("ProjectileDistance").Texts("NameKey", "DescKey").Referred()
            .Rows("StatusEffect", "StatusEffectIds", "SelfStatusEffectIds", "ProjectileStatusEffectIds",
                "SecondProjectileStatusEffectIds", "ProjectileAllyStatusEffectIds")
            .Rows("Skill", "SecondSkillId").Rows("Character", "SummonCharacterId").Sprites("UI_SkillIcon", "IconName")
            .Assets(Projectiles, ".prefab", "ProjectileName", "SecondProjectileName")
            .Assets(Effects, ".prefab", "HitEffectName", "CasterPositionEffectName", "HitFreezeEffectName", "EffectName", "ChargeEffectName")
            .Assets(Sounds, "", "HitSoundName", "CastSoundName", "StartSoundName")
            .SameLength("StatusEffectIds", "StatusEffectLevels").SameLength("ProjectileStatusEffectIds", "ProjectileStatusEffectLevels")
            .Rule(CanCast).Rule(HasWhatItsKindNeeds).Rule(ReadyCondition),

        new TableRules<ClientSkillLevelData>("SkillLevelData").Key("Id/Level").NeverNegative().Row("Skill", "Id").Positive("Level")
            .Steps("Level", "Id").Texts("DescKey")
            .Rows("StatusEffect", "StatusEffectIds", "SelfStatusEffectIds", "ProjectileStatusEffectIds", "ProjectileAllyStatusEffectIds")
            .Rows("Skill", "SecondSkillId")
            .Assets(Projectiles, ".prefab", "ProjectileName", "SecondProjectileName")
            .SameLength("StatusEffectIds", "StatusEffectLevels").SameLength("ProjectileStatusEffectIds", "ProjectileStatusEffectLevels"),

        new TableRules<ClientStatusEffectData>("StatusEffect").Key("Id").Texts("DescKey").Rows("StatusEffect", "AddStatusEffectId").Referred()
            .Assets(Effects, ".prefab", "VisualEffect", "VisualEffect2").Rule(Ends)
            .Rule((row, checker) =>
            {
                // Only this type of effect uses the text as a skeleton, which needs both
                // animations. The column isn't checked for other types.
                if (row["EffectType"] == "MakeCake") checker.Skeletons.Check(row, "EffectStringValue", ["idle", "death"], checker);
            }),
        new TableRules<ClientStatusEffectLevelData>("StatusEffectLevelData").Key("Id/Level").Row("StatusEffect", "Id").Positive("Level"),
    ];

    /// <summary>Checks the names of casting animations, because only animations with "skill" or "attack" in their name end the cast.</summary>
    private static void CanCast(Row row, Checker checker)
    {
        // Empty cells pass. The search is case-sensitive: attack_2 passes, but Attack_2 and cast
        // are reported.
        foreach (var column in new[] { "AnimationName", "AnimationName2", "CastingAnimName" })
            if (row[column].Length > 0 && !row[column].Contains("skill") && !row[column].Contains("attack"))
                checker.Report.Error(row, column, "an animation whose name holds \"skill\" or \"attack\"");
    }

    private static void HasWhatItsKindNeeds(Row row, Checker checker)
    {
        // Without a known type there is nothing to look up, so this method leaves such a row
        // alone.
        if (!Enum.TryParse<SkillType>(row["SkillType"], out var type)) return;
        if (!SkillFactory.Knows(type)) checker.Report.Error(row, "SkillType", "a kind that has its line in SkillFactory");
        // The first matching arm wins. ProjectileMoveTargetPosition must stay above the arm for
        // names that start with Projectile, or it would be checked for ProjectileName instead of
        // its speed. Types without an arm need no particular column.
        var column = type switch
        {
            SkillType.SummonCharacter => "SummonCharacterId",
            SkillType.ChargePosition or SkillType.ChargePositionReturn => "ChargeNodeCount",
            SkillType.ProjectileMoveTargetPosition => "ProjectileMoveSpeed",
            SkillType.StatusEffect or SkillType.WheelWind or SkillType.StandingFire or SkillType.StandInPlaceDuration => "StatusEffectIds",
            _ when type.ToString().StartsWith("Projectile", StringComparison.Ordinal) => "ProjectileName",
            _ => null,
        };
        // Number columns are unset at 0 and text columns when empty, so both count as missing.
        // Effects on the caster are enough by themselves: a WheelWind without StatusEffectIds
        // passes if SelfStatusEffectIds is filled.
        if (column != null && row[column] is "" or "0" && row["SelfStatusEffectIds"].Length == 0)
            checker.Report.Error(row, column!, $"a value, since skills of kind {type} need it");
    }

    /// <summary>Checks the condition for casting a skill. Ranges are whole numbers of cells, and rates are between 0 and 1.</summary>
    private static void ReadyCondition(Row row, Checker checker)
    {
        var value = row["SkillCastConditionValue1"];
        // A range of 3 passes, while 2.5 or an empty cell is reported. Conditions not named in
        // this method may hold any value.
        if (row["SkillCastCondition1"] is "InSkillRange" or "InSkillRangeExceptMe" or "LowestHpPercentNoFullHp" && !int.TryParse(value, out _))
            checker.Report.Error(row, "SkillCastConditionValue1", "a range in cells");
        // Half of the health is written as 0.5. A cell with 50 is reported, and so is 0, while
        // exactly 1 is allowed.
        if (row["SkillCastCondition1"] is "TargetHpBelowPercent" or "BelowHpPercent"
            && !(double.TryParse(value, CultureInfo.InvariantCulture, out var rate) && rate is > 0 and <= 1))
            checker.Report.Error(row, "SkillCastConditionValue1", "a rate above 0, at most 1");
    }

    /// <summary>
    /// Checks that an effect has a way to end or is meant to last. A duration of 0 passes only with
    /// Eternally 1 or for ReleaseDebuff, which needs no time.
    /// </summary>
    private static void Ends(Row row, Checker checker)
    {
        if (row.Number("Duration") <= 0 && row["Eternally"] != "1" && row["EffectType"] != "ReleaseDebuff")
            checker.Report.Error(row, "Duration", "seconds, or Eternally 1");
    }
}
