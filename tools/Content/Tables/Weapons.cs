/*
 * Builds the rows of three tables about exclusive weapons: the bonus per hero and level, the cost
 * per level, and the runes. The methods share no state, but the first two cover the same levels, 0
 * to MaxLevel, so that each weapon level has a cost row. Rows are produced lazily, as the result
 * is enumerated.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

/// <summary>Exclusive weapons: one per hero, with levels from +0 to +10 and sockets for runes.</summary>
internal static class Weapons
{
    private const int MaxLevel = 10;

    public static IEnumerable<object> Levels() =>
        from hero in Heroes.Drawable()
        let type = Heroes.Class(hero)
        from level in Enumerable.Range(0, MaxLevel + 1)
        select new
        {
            // Level 0 is a special case, because the formula would already give 0.03 there. Level
            // 1 gives 0.0665 and level 10 gives 0.03 + 0.35 + 0.15 = 0.53.
            CharacterId = hero["Id"], Level = level,
            StatusType = Heroes.MainStat(type), ChangeStatusType = ChangeStatusType.Percent,
            StatusValue = level == 0 ? 0 : 0.03 + 0.035 * level + 0.0015 * level * level,
            IconName = $"icon_weapon_{type.ToString().ToLowerInvariant()}",
        };

    /// <summary>Returns the cost and the chance of reaching each level. Each weapon gets a socket at +0, +2, +4, +6 and +9.</summary>
    public static IEnumerable<object> Costs() =>
        from level in Enumerable.Range(0, MaxLevel + 1)
        select new
        {
            // The rate stays at 10000 up to level 3, then loses 1000 per level, down to 3000 at
            // level 10. A higher MaxLevel would bring it to 0 at level 13.
            Level = level,
            MaterialItemId = (int)ItemType.EnhanceExclusiveWeapon, MaterialItemCount = 3 + 3 * level,
            IconName = "",
            EnhanceRate = level <= 3 ? 10000 : 10000 - 1000 * (level - 3),
            Gold = Reward.Round(1000 * Math.Pow(level + 1, 1.6)),
            RuneCount = level switch { < 2 => 1, < 4 => 2, < 6 => 3, < 9 => 4, _ => 5 },
        };

    public static IEnumerable<object> Runes()
    {
        (CharacterStatusType Stat, double Factor)[] stats =
        [
            (CharacterStatusType.AttackSpeed, 0.5), (CharacterStatusType.MaxHp, 1),
            (CharacterStatusType.PhysicalAttackPower, 1), (CharacterStatusType.MagicalAttackPower, 1),
        ];
        (RuneGrade Grade, double Min, double Max, int Dust)[] grades =
        [
            (RuneGrade.Common, 0.01, 0.02, 1), (RuneGrade.Uncommon, 0.02, 0.035, 2), (RuneGrade.Rare, 0.035, 0.055, 5),
            (RuneGrade.Epic, 0.055, 0.08, 12), (RuneGrade.Legend, 0.08, 0.12, 10),
        ];
        return
            from grade in grades
            from stat in stats.Select((stat, index) => (stat.Stat, stat.Factor, Number: index + 1))
            select new
            {
                // The hundreds hold the grade and the rest holds the stat's position, counted from
                // 1. Reordering the stats therefore changes the ids of existing runes.
                Id = (int)grade.Grade * 100 + stat.Number, grade.Grade, StatusType = stat.Stat,
                ValueMin = grade.Min * stat.Factor, ValueMax = grade.Max * stat.Factor,
                IconName = $"Icon_Rune_{grade.Grade}_{stat.Stat}", ChangeStatusType = ChangeStatusType.Percent,
                DisassembleMaterialCount = grade.Dust, NameTextKey = $"Rune_{grade.Grade}_{stat.Stat}",
            };
    }
}
