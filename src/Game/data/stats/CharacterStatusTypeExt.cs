/*
 * Turns a stat value into display text, choosing between percentage, decimal and whole number by
 * the stat and the type of change.
 */
using System.Globalization;
using static Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Data.Client;

/// <summary>Formats the value of a stat as text.</summary>
public static class CharacterStatusTypeExt
{
    public static bool IsShowTextPercent(this CharacterStatusType statType) => statType is
        PhysicalArmorPenetrationPercent or MagicalArmorPenetrationPercent or CriticalRate or CriticalDamageRate
        or CriticalRateReduce or DamageAbsorb or DamageIncrease or PhysicalDamageIncrease or MagicalDamageIncrease
        or PhysicalDamageReduce or MagicalDamageReduce or DamageReduce or NormalDamageReduce or CriticalDamageReduce
        or IncreaseHpRecovery or IncreaseShield or IncreaseBossDamage or ReduceBossDamage or NormalAttackDodge;

    public static bool IsShowTextDecimalPoint(this CharacterStatusType statType) =>
        statType is AttackSpeed or AttackDistance or MoveSpeed;

    /// <summary>
    /// The percentage check must come first, so that a Percent change of 0.125 to MoveSpeed reads
    /// 12.5% and not 0.13.
    /// </summary>
    public static string GetValueText(this CharacterStatusType statType, ChangeStatusType changeStatusType, float value)
    {
        if (statType.IsShowTextPercent() || changeStatusType == ChangeStatusType.Percent)
            return string.Format("{0:0.##}%", value * 100f);
        if (statType.IsShowTextDecimalPoint()) return string.Format("{0:0.##}", value);
        // Rounds down before formatting, because the format alone would round to the nearest
        // number: 1234.9 becomes 1,234 instead of 1,235. Negative values move away from zero, so
        // -0.5 becomes -1.
        return MathF.Floor(value).ToString("#,##0", CultureInfo.InvariantCulture);
    }
}
