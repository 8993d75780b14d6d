/*
 * Calculates the accessory table by combining each of three types with each of five grades, which
 * gives 15 rows. A grade sets the range of values, and the factor of the type scales both ends of
 * it.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Tools.Content.Tables;

internal static class Accessories
{
    public static IEnumerable<object> Kinds()
    {
        (AccessoryType Type, CharacterStatusType Stat, ChangeStatusType Change, double Factor)[] types =
        [
            (AccessoryType.Necklace, CharacterStatusType.MaxHp, ChangeStatusType.Percent, 1),
            (AccessoryType.Ring, CharacterStatusType.CriticalDamageRate, ChangeStatusType.Value, 1.5),
            (AccessoryType.Earring, CharacterStatusType.AttackSpeed, ChangeStatusType.Percent, 0.5),
        ];
        (AccessoryGrade Grade, double Min, double Max)[] grades =
        [
            (AccessoryGrade.Common, 0.02, 0.04), (AccessoryGrade.Uncommon, 0.04, 0.07), (AccessoryGrade.Rare, 0.07, 0.11),
            (AccessoryGrade.Epic, 0.11, 0.16), (AccessoryGrade.Legend, 0.16, 0.24),
        ];
        return
            from type in types
            from grade in grades
            let step = (int)grade.Grade
            select new
            {
                // The enum number of the grade drives the id, options, icon and materials: number
                // 3 gives 2 options and 9 materials. Ids stay unique as long as grade numbers are
                // below 100. A legendary ring ranges from 0.16 * 1.5 = 0.24 to 0.36.
                Id = (int)type.Type * 100 + step, AccessoryType = type.Type, StatusType = type.Stat, ChangeStatusType = type.Change,
                grade.Grade, MinStatusValue = grade.Min * type.Factor, MaxStatusValue = grade.Max * type.Factor,
                Division = 0.001, OptionCount = step - 1,
                IconName = $"Accessory_{type.Type}_{step}", AtlasName = "UI_Accessory", NameTextKey = $"Accessory_{type.Type}_{grade.Grade}",
                DisassembleMaterialCount = step * step, DisassembleMaterialId = (int)ItemType.AlchemistMaterial,
            };
    }
}
