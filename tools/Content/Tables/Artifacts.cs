/*
 * Calculates two tables: the effect of each artifact at each grade, and the cost of each
 * enhancement. Both follow from the list of kinds and MaxGrade, so a new kind adds 11 rows to the
 * first table and none to the second. HasSkill and SkillLevels tell other code which skill belongs
 * to an artifact and how many levels it needs.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

/// <summary>Artifacts with the grades 0 to 10. New artifacts start at grade 0, which is also shown for artifacts that the player doesn't own.</summary>
internal static class Artifacts
{
    private const int MaxGrade = 10;

    /// <param name="Value">The amount of the effect or stat at grade 0, and the increase with each further grade.</param>
    private readonly record struct Kind(
        ArtifactEffectType Effect, (double First, double PerGrade) Value, string Stats = "", CharacterStatusType Gift = CharacterStatusType.MaxHp)
    {
        /// <summary>
        /// When this isn't 0, it replaces the amount in the EffectValue column, and the amount goes
        /// to the stats only.
        /// </summary>
        public int Character { get; init; }
        public int Skill { get; init; }
    }

    /// <summary>
    /// The position in this list, counted from 1, becomes the artifact's id, icon and text keys.
    /// Append new kinds at the end, because inserting one renumbers all that follow.
    /// </summary>
    private static readonly Kind[] Kinds =
    [
        new(ArtifactEffectType.StatusType, (0.05, 0.012), "PhysicalAttackPower@MagicalAttackPower", CharacterStatusType.PhysicalAttackPower),
        new(ArtifactEffectType.FreeRefreshChance, (12, 2), "", CharacterStatusType.MagicalAttackPower),
        new(ArtifactEffectType.Scarecrow, (0.5, 0.06), "None") { Character = 501 },
        new(ArtifactEffectType.IncreaseAttackSpeedStage, (0.006, 0.001), "", CharacterStatusType.PhysicalAttackPower),
        new(ArtifactEffectType.ApplyEffectNoAroundAlly, (0.15, 0.03), "PhysicalAttackPower@MagicalAttackPower",
            CharacterStatusType.MagicalAttackPower),
        new(ArtifactEffectType.BattleGradeDamageIncrease, (0.03, 0.004), "", CharacterStatusType.PhysicalDefencePower),
        new(ArtifactEffectType.SynergyCountPowerUp, (0.012, 0.002), "", CharacterStatusType.MagicalDefencePower),
        new(ArtifactEffectType.CharacterSkill, (0, 0)) { Skill = 61001 },
    ];

    /// <summary>The number of skill levels. There is one for each grade, so that every enhancement also makes a skill stronger.</summary>
    public const int SkillLevels = MaxGrade + 1;

    public static bool HasSkill(string id) => Kinds.Any(kind => $"{kind.Skill}" == id);

    /// <summary>
    /// The amount grows linearly: artifact 1 has 0.05 at grade 0 and 0.05 + 0.012 * 10 = 0.17 at
    /// grade 10. Without stats it is written as the effect value; with stats it is repeated for
    /// each stat, and the effect value is 0 or the character id.
    /// </summary>
    public static IEnumerable<object> Grades() =>
        from number in Enumerable.Range(1, Kinds.Length)
        let kind = Kinds[number - 1]
        from grade in Enumerable.Range(0, MaxGrade + 1)
        let value = kind.Value.First + kind.Value.PerGrade * grade
        let stats = kind.Stats.Length == 0 ? [] : kind.Stats.Split('@')
        select new
        {
            // Skill levels count from 1 while grades count from 0, so grade 10 uses level 11, the
            // last of SkillLevels. The gift is 0 at grade 0 and reaches 0.1 at grade 10.
            Id = number, Grade = grade,
            IconName = $"icon_artifact_{number:00}", NameKey = $"Artifact_{number}_Name", DescKey = $"Artifact_{number}_Desc",
            ArtifactEffectType = kind.Effect,
            EffectValue = kind.Character != 0 ? kind.Character : stats.Length == 0 ? value : 0,
            SkillIds = kind.Skill == 0 ? "" : $"{kind.Skill}", SkillLevel = kind.Skill == 0 ? 0 : grade + 1,
            TargetSynergy = SynergyType.None, MoreSynergy = SynergyType.None,
            StatusEffectIds = "",
            StatusTypes = stats, StatusValues = stats.Select(_ => value),
            ChangeStatusType = stats.Select(stat => stat == "None" ? ChangeStatusType.None : ChangeStatusType.Percent),
            MoreStatusTypes = "", MoreStatusValues = "", MoreChangeStatusType = "", MoreStatusEffectIds = "",
            HaveStatusTypes = kind.Gift, HaveStatusValues = 0.01 * grade, HaveChangeStatusTypes = ChangeStatusType.Percent,
            IsApplyEquipped = 0,
            VisualEffectName = kind.Effect == ArtifactEffectType.ApplyEffectNoAroundAlly ? "Effect_Artifact_Glow" : "",
            ApplyBattleStart = 0,
        };

    /// <summary>
    /// Starts at 1 because grade 0 costs nothing to reach. Level 1 takes 2000 gold and 5 materials,
    /// and level 10 takes about 100,000 gold and 50 materials.
    /// </summary>
    public static IEnumerable<object> Costs() =>
        from level in Enumerable.Range(1, MaxGrade)
        select new
        {
            Level = level, Exp = 0, Gold = Reward.Round(2000 * Math.Pow(level, 1.7)),
            MaterialItemId = (int)ItemType.ArtifactEnhanceMaterial, MaterialItemCount = 5 * level,
        };
}
