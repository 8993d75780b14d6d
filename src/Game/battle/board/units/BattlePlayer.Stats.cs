using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The unit's stats, and how other classes read and change them.</summary>
public sealed partial class BattlePlayer
{
    private readonly CharacterStatusData status = new();

    public CharacterStatusData Status => status;

    /// <summary>The stats before items and roulette rewards are added.</summary>
    public CharacterStatusData LobbyBaseStatusData { get; private set; } = new();

    /// <summary>The damage multiplier if this battle boosts one of the unit's synergies. Has no effect at 1 or less.</summary>
    public float SynergyDamageIncreaseRate { get; set; }

    /// <summary>
    /// The number of <see cref="StatusEffectType.ChangeMpFirstFull"/> effects that the unit has applied since its stats were rebuilt. Only
    /// the first of them fills the target's MP.
    /// </summary>
    public int ChangeMpFullCount { get; private set; }

    public void IncreaseChangeMpFullCount() => ChangeMpFullCount++;

    public float GetActualStatusValue(CharacterStatusType statusType) => status.GetActualStatusValue(statusType);

    /// <summary>Returns a stat without buffs.</summary>
    public float GetStatusValue(CharacterStatusType statusType) => status.GetStatusValue(statusType);

    public float GetAttackPower() => GetActualStatusValue(CharacterStatusType.PhysicalAttackPower);

    public void SetStatusValue(CharacterStatusType statusType, float value) => status.SetStatusDictValue(statusType, value);

    public void ChangeStatusValue(CharacterStatusType statusType, float value) => status.ChangeStatusDictValue(statusType, value);

    /// <summary>Changes the part of a stat that comes from buffs.</summary>
    public void ChangeAddStatusValue(CharacterStatusType statusType, float value) => status.ChangeStatusAddDictValue(statusType, value);

    public OrderedDictionary<CharacterStatusType, float> GetTotalStatusInfoUI() => status.GetTotalStatusInfo();

    public void OnChangedMaxHp(float hpRate) => status.ChangeMaxHp(hpRate);

    /// <summary>Recalculates a stat after a status effect that changes it has started or ended.</summary>
    public void SetStatusEffectAddValue(StatusEffectType effectType) =>
        status.SetStatusEffectAddValue(effectType, statusEffectController.StatusEffects);

    /// <summary>Copies the main stats of another unit. Used for units that a pet summons.</summary>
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
