using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

internal static class HeroGrowth
{
    private const int MaxLevel = 60;

    /// <summary>The number of cards for each grade from 1 to 20. One lucky summon can give enough for grade 1, which unlocks the hero.</summary>
    private static readonly int[] Cards = [10, 5, 10, 10, 15, 15, 20, 25, 30, 35, 45, 50, 60, 70, 80, 95, 110, 130, 160, 180];

    public static IEnumerable<object> Levels() =>
        from level in Enumerable.Range(1, MaxLevel)
        select new { Level = level, Exp = Reward.Round(10 * level * (level + 10)), StatusIncreaseRate = 0 };

    public static IEnumerable<object> Promotions() =>
        from grade in Enumerable.Range(1, Cards.Length)
        select new
        {
            Level = grade, Exp = Cards[grade - 1], Grade = grade,
            StatusIncreaseRate = 0.06 * grade,
            MaterialItemId = (int)ItemType.CharacterPromotionMaterial,
            MaterialItemCount = grade < 3 ? 0 : 2 * (grade - 2),
            Gold = Reward.Round(300 * Math.Pow(grade, 1.8)),
            DiceStatusCount = 1 + grade / 5,
        };

    /// <summary>Returns the abilities that heroes get at certain grades, each with a skill level. Grade 11 adds a talent.</summary>
    public static IEnumerable<object> GradeAbilities() =>
        from hero in Heroes.Drawable()
        let type = Heroes.Class(hero)
        let stat = Heroes.MainStat(type)
        from step in type switch
        {
            CharacterClassType.SpearMan => Gifted(type, stat, CharacterStatusType.MaxHp, 0.15, 0.1),
            CharacterClassType.Assassin => Gifted(type, stat, CharacterStatusType.CriticalDamageRate, 0.3, 0.2),
            _ => Talented(type, stat),
        }
        select new
        {
            CharacterId = hero["Id"], DescTextKey = step.Text, step.Grade, step.SkillLevel,
            StatusEffectIds = step.Talent == 0 ? "" : $"{step.Talent}",
            StatusTypes = step.Bonus == 0 ? "" : $"{step.Stat}",
            StatusValues = step.Bonus == 0 ? "" : FormattableString.Invariant($"{step.Bonus}"),
            ChangeStatusType = step.Bonus == 0 ? "" : $"{(step.Stat.IsChangeOnlyValue() ? ChangeStatusType.Value : ChangeStatusType.Percent)}",
            IsAwakening = step.Grade is 11 or 20,
        };

    /// <summary>Returns the abilities of a class whose talent is a status effect.</summary>
    /// <remarks>Only the status effects of the highest reached grade are active, so the grades after 11 must contain the talent as well.</remarks>
    private static AbilityStep[] Talented(CharacterClassType type, CharacterStatusType stat) =>
    [
        new(1, 1, $"GradeAbility_{stat}", stat, 0.05),
        new(5, 2, "GradeAbility_Skill"),
        new(11, 3, $"GradeAbility_Talent_{type}", Talent: 300 + (int)type),
        new(17, 4, $"GradeAbility_{stat}_Skill", stat, 0.1, Talent: 300 + (int)type),
        type == CharacterClassType.Magician
            // The talent of magicians allows critical hits with skills, and has no second level. Therefore, raise the critical rate instead.
            ? new(20, 5, "GradeAbility_Talent_Magician_More", CharacterStatusType.CriticalRate, 0.15, Talent: 300 + (int)type)
            : new(20, 5, $"GradeAbility_Talent_{type}", Talent: 310 + (int)type),
    ];

    /// <summary>Returns the abilities of a class whose talent raises a stat. The bonuses of all reached grades are added up.</summary>
    /// <remarks>These bonuses are the whole talent. With an additional status effect, the talent would be applied twice.</remarks>
    private static AbilityStep[] Gifted(CharacterClassType type, CharacterStatusType stat, CharacterStatusType gift, double first, double more) =>
    [
        new(1, 1, $"GradeAbility_{stat}", stat, 0.05),
        new(5, 2, "GradeAbility_Skill"),
        new(11, 3, $"GradeAbility_Talent_{type}", gift, first),
        new(17, 4, $"GradeAbility_{stat}_Skill", stat, 0.1),
        new(20, 5, $"GradeAbility_Talent_{type}_More", gift, more),
    ];

    /// <summary>
    /// Returns the bonuses that players can roll with dice. The chances are in thousandths of a percent, and the same for all stats.
    /// </summary>
    public static IEnumerable<object> DiceLines()
    {
        (CharacterStatusType Stat, ChangeStatusType Change, double Value)[] stats =
        [
            (CharacterStatusType.MaxHp, ChangeStatusType.Percent, 0.02),
            (CharacterStatusType.PhysicalAttackPower, ChangeStatusType.Percent, 0.02),
            (CharacterStatusType.MagicalAttackPower, ChangeStatusType.Percent, 0.02),
            (CharacterStatusType.PhysicalDefencePower, ChangeStatusType.Percent, 0.03),
            (CharacterStatusType.MagicalDefencePower, ChangeStatusType.Percent, 0.03),
            (CharacterStatusType.CriticalRate, ChangeStatusType.Value, 0.01),
            (CharacterStatusType.CriticalDamageRate, ChangeStatusType.Value, 0.03),
            (CharacterStatusType.AttackSpeed, ChangeStatusType.Percent, 0.01),
        ];
        (CharacterDiceGrade Grade, double Factor, int Rate)[] grades =
        [
            (CharacterDiceGrade.Common, 1, 5000), (CharacterDiceGrade.Uncommon, 1.75, 3800), (CharacterDiceGrade.Rare, 2.75, 2300),
            (CharacterDiceGrade.Epic, 4, 1050), (CharacterDiceGrade.Legendary, 6, 350),
        ];
        return
            from stat in stats.Select((stat, index) => (stat.Stat, stat.Change, stat.Value, Number: index + 1))
            from grade in grades
            select new
            {
                Id = stat.Number * 10 + (int)grade.Grade + 1, grade.Grade, StatusType = stat.Stat,
                StatusValue = stat.Value * grade.Factor, ChangeStatusType = stat.Change, grade.Rate,
            };
    }

    private readonly record struct AbilityStep(
        int Grade, int SkillLevel, string Text, CharacterStatusType Stat = CharacterStatusType.None, double Bonus = 0, int Talent = 0);
}
