using Stat = Karvex.Data.Client.CharacterStatusType;

namespace Karvex.Data.Client;

/// <summary>The actual stat values that the battle uses. They are calculated whenever they are read.</summary>
public partial class CharacterStatusData
{
    private static readonly CharacterStatusType[] ShownStats =
    [
        Stat.HP, Stat.MaxHp, Stat.MP, Stat.MaxMp,
        Stat.PhysicalAttackPower, Stat.MagicalAttackPower,
        Stat.AttackSpeed, Stat.AttackDistance,
        Stat.PhysicalDefencePower, Stat.MagicalDefencePower,
        Stat.CriticalRate, Stat.CriticalDamageRate,
    ];

    public float GetActualStatusValue(CharacterStatusType statusType)
    {
        var buff = GetActualStatusAddValue(statusType);
        var value = statusType.IsChangeOnlyPercent() ? (1f + buff) * this[statusType] : buff + this[statusType];
        if (statusType.IsUseIntegerValue()) return MathF.Truncate(value);
        return statusType == Stat.AttackSpeed
            ? Math.Min(value, ClientDataStore.Instance.GetGameConfigValueFloat("MaxAttackSpeed"))
            : value;
    }

    /// <summary>Returns the buffs of a stat, including bonuses for kills, maximum HP and missing HP.</summary>
    public float GetActualStatusAddValue(CharacterStatusType statusType) => statusType switch
    {
        Stat.MaxHp => WithPercentBuff(statusType, Stat.MaxHpPercent) + ForKills(Stat.MaxHpKillCount),
        Stat.PhysicalAttackPower => WithPercentBuff(statusType, Stat.PhysicalAttackPowerPercent)
            + ForStamina() + ForKills(Stat.PhysicalAttackPowerKillCount),
        Stat.MagicalAttackPower => WithPercentBuff(statusType, Stat.MagicalAttackPowerPercent),
        Stat.PhysicalDefencePower => WithPercentBuff(statusType, Stat.PhysicalDefencePowerPercent),
        Stat.MagicalDefencePower => WithPercentBuff(statusType, Stat.MagicalDefencePowerPercent),
        Stat.CriticalRate => GetAddStatusDictValue(statusType) + ForMissingHp(),
        _ => GetAddStatusDictValue(statusType),
    };

    /// <summary>Returns the actual values of the main stats, including the current HP and MP.</summary>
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
        var rate = GetActualStatusValue(Stat.StaminaPercentAttackPower);
        return rate == 0f ? 0f : rate * MaxHp;
    }

    /// <summary>Returns the increase in the critical rate for missing HP. The missing HP is rounded down to a whole percentage.</summary>
    private float ForMissingHp()
    {
        var rate = Owner?.GetActualStatusValue(Stat.IncreaseCriticalRateHpPercent) ?? 0f;
        return rate > 0f ? rate * (MathF.Truncate((1f - Owner!.GetHpRate()) * 100f) / 100f) : 0f;
    }
}
