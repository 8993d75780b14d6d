using static Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Data.Client;

/// <summary>Determines how each stat is calculated and displayed.</summary>
public static class CharacterStatusTypeExtension
{
    /// <summary>Whether the stat's actual value is truncated to a whole number.</summary>
    public static bool IsUseIntegerValue(this CharacterStatusType statType) => statType is
        MaxHp or MaxMp or PhysicalAttackPower or MagicalAttackPower or MaxHpKillCount or PhysicalAttackPowerKillCount
        or AttackDistance or PhysicalDefencePower or MagicalDefencePower or StartMp or AttackMp or IncreaseMpKillEnemy;

    /// <summary>Whether dice lines always show the stat as a percentage.</summary>
    public static bool IsUsePercentage(this CharacterStatusType statType) =>
        statType is CriticalRate or CriticalDamageRate;

    /// <summary>Whether a percentage change multiplies the stat. For other stats, the percentage is added to the value.</summary>
    public static bool IsCalculateBySelfPercentage(this CharacterStatusType statType) => statType is
        MaxHp or PhysicalAttackPower or MagicalAttackPower or AttackSpeed or PhysicalDefencePower
        or MagicalDefencePower or MoveSpeed;

    /// <summary>Whether every change multiplies the stat, regardless of the type of change.</summary>
    public static bool IsChangeOnlyPercent(this CharacterStatusType statType) => statType is AttackSpeed or MoveSpeed;

    /// <summary>Whether changes of type <see cref="ChangeStatusType.None"/> are added to the stat. Most stats ignore such changes.</summary>
    public static bool IsChangeOnlyValue(this CharacterStatusType statType) =>
        statType is CriticalRate or CriticalDamageRate;

    public static string GetIconName(this CharacterStatusType statType) => statType switch
    {
        HP or MaxHp => "common_icon_stat_hp",
        MP or MaxMp => "common_icon_stat_mp",
        PhysicalAttackPower => "common_icon_stat_power_attack",
        MagicalAttackPower => "common_icon_stat_power_magic",
        AttackSpeed => "common_icon_stat_attack_speed",
        AttackDistance => "common_icon_stat_attack_range",
        PhysicalDefencePower => "common_icon_stat_defence_attack",
        MagicalDefencePower => "common_icon_stat_defence_magic",
        CriticalRate => "common_icon_stat_critical_rate",
        CriticalDamageRate => "common_icon_stat_critical_damage",
        _ => "",
    };
}
