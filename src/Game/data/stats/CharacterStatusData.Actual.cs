using Karvex.Misc;
using static Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Data.Client;

/// <summary>The values the battle uses, derived at every read.</summary>
public partial class CharacterStatusData
{
    private static readonly CharacterStatusType[] ShownStats =
    [
        HP, CharacterStatusType.MaxHp, MP, CharacterStatusType.MaxMp,
        CharacterStatusType.PhysicalAttackPower, CharacterStatusType.MagicalAttackPower,
        CharacterStatusType.AttackSpeed, CharacterStatusType.AttackDistance,
        CharacterStatusType.PhysicalDefencePower, CharacterStatusType.MagicalDefencePower,
        CharacterStatusType.CriticalRate, CharacterStatusType.CriticalDamageRate,
    ];

    public float GetActualStatusValue(CharacterStatusType statusType)
    {
        var buff = GetActualStatusAddValue(statusType);
        var value = statusType.IsChangeOnlyPercent() ? (1f + buff) * this[statusType] : buff + this[statusType];
        if (statusType.IsUseIntegerValue()) return MathF.Truncate(value);
        return statusType == CharacterStatusType.AttackSpeed
            ? Math.Min(value, ClientDataStore.Instance.GetGameConfigValueFloat("MaxAttackSpeed"))
            : value;
    }

    /// <summary>The buff part of a stat with all that depends on it.</summary>
    public float GetActualStatusAddValue(CharacterStatusType statusType) => statusType switch
    {
        CharacterStatusType.MaxHp => WithPercentBuff(statusType, MaxHpPercent) + ForKills(MaxHpKillCount),
        CharacterStatusType.PhysicalAttackPower => WithPercentBuff(statusType, PhysicalAttackPowerPercent)
            + ForStamina() + ForKills(PhysicalAttackPowerKillCount),
        CharacterStatusType.MagicalAttackPower => WithPercentBuff(statusType, MagicalAttackPowerPercent),
        CharacterStatusType.PhysicalDefencePower => WithPercentBuff(statusType, PhysicalDefencePowerPercent),
        CharacterStatusType.MagicalDefencePower => WithPercentBuff(statusType, MagicalDefencePowerPercent),
        CharacterStatusType.CriticalRate => GetAddStatusDictValue(statusType) + ForMissingHp(),
        _ => GetAddStatusDictValue(statusType),
    };

    /// <summary>The twelve values of the hero screens, in their order.</summary>
    public OrderedDictionary<CharacterStatusType, float> GetTotalStatusInfo()
    {
        var info = new OrderedDictionary<CharacterStatusType, float>(ShownStats.Length);
        foreach (var stat in ShownStats) info.Add(stat, GetActualStatusValue(stat));
        return info;
    }

    private float WithPercentBuff(CharacterStatusType statusType, CharacterStatusType percentType)
    {
        var buff = GetAddStatusDictValue(statusType);
        return buff + (buff + this[statusType]) * GetAddStatusDictValue(percentType);
    }

    private float ForKills(CharacterStatusType perKillType)
    {
        var perKill = GetActualStatusValue(perKillType);
        return perKill == 0f || Owner is null ? 0f : perKill * Owner.KillCount;
    }

    private float ForStamina()
    {
        var rate = GetActualStatusValue(StaminaPercentAttackPower);
        return rate == 0f ? 0f : rate * MaxHp;
    }

    /// <summary>The missing share of the HP counts in whole percents.</summary>
    private float ForMissingHp()
    {
        var rate = Owner?.GetActualStatusValue(IncreaseCriticalRateHpPercent) ?? 0f;
        return rate > 0f ? rate * (MathF.Truncate((1f - Owner!.GetHpRate()) * 100f) / 100f) : 0f;
    }
}
