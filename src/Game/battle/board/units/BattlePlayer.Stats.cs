using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Its stat block, as others read and change it.</summary>
public sealed partial class BattlePlayer
{
    private readonly CharacterStatusData status = new();

    public CharacterStatusData Status => status;

    /// <summary>As it was before items and bonuses of this battle.</summary>
    public CharacterStatusData LobbyBaseStatusData { get; private set; } = new();

    /// <summary>Damage bonus of a unit whose synergy the battle favours; above 1 it multiplies.</summary>
    public float SynergyDamageIncreaseRate { get; set; }

    /// <summary>How often effects have filled its MP since its stats were rebuilt.</summary>
    public int ChangeMpFullCount { get; private set; }

    public void IncreaseChangeMpFullCount() => ChangeMpFullCount++;

    public float GetActualStatusValue(CharacterStatusType statusType) => status.GetActualStatusValue(statusType);

    /// <summary>Leaves buffs out.</summary>
    public float GetStatusValue(CharacterStatusType statusType) => status.GetStatusValue(statusType);

    public float GetAttackPower() => GetActualStatusValue(CharacterStatusType.PhysicalAttackPower);

    public void SetStatusValue(CharacterStatusType statusType, float value) => status.SetStatusDictValue(statusType, value);

    public void ChangeStatusValue(CharacterStatusType statusType, float value) => status.ChangeStatusDictValue(statusType, value);

    /// <summary>Adds to the buff part.</summary>
    public void ChangeAddStatusValue(CharacterStatusType statusType, float value) => status.ChangeStatusAddDictValue(statusType, value);

    public OrderedDictionary<CharacterStatusType, float> GetTotalStatusInfoUI() => status.GetTotalStatusInfo();

    public void OnChangedMaxHp(float hpRate) => status.ChangeMaxHp(hpRate);

    /// <summary>Whenever a status effect of that kind starts or ends.</summary>
    public void SetStatusEffectAddValue(StatusEffectType effectType) =>
        status.SetStatusEffectAddValue(effectType, statusEffectController.StatusEffects);

    /// <summary>A summoned unit is as strong as its master.</summary>
    public void CopyMainStatusValues(BattlePlayer other)
    {
        Copy(CharacterStatusType.MaxHp);
        Copy(CharacterStatusType.PhysicalAttackPower);
        Copy(CharacterStatusType.MagicalAttackPower);
        Copy(CharacterStatusType.PhysicalDefencePower);
        Copy(CharacterStatusType.MagicalDefencePower);

        void Copy(CharacterStatusType statusType) => SetStatusValue(statusType, other.GetStatusValue(statusType));
    }

    public void ChangeStatus(List<ChangeStatusInfo> statusInfos)
    {
        status.ChangeStatus(statusInfos);
        if (statusInfos.Exists(info => info.statType == CharacterStatusType.AttackSpeed)) OnChangedAttackSpeed();
    }

    public void ChangeMainStatusRate(float rate)
    {
        status.ChangeMainStatusRate(rate);
        LobbyBaseStatusData = status.Clone();
    }
}
