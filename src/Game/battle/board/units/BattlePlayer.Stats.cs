using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Its stat block, as others read and change it.</summary>
public sealed partial class BattlePlayer
{
    public CharacterStatusData Status => throw new NotImplementedException();

    public CharacterStatusData LobbyBaseStatusData => throw new NotImplementedException();

    /// <summary>Damage bonus of a unit whose synergy the battle favours; above 1 it multiplies.</summary>
    public float SynergyDamageIncreaseRate { get; set; }

    /// <summary>How often effects have filled its MP since its stats were rebuilt.</summary>
    public int ChangeMpFullCount { get; private set; }

    public void IncreaseChangeMpFullCount() => throw new NotImplementedException();

    public void ResetStatus(bool isResetSkill) => throw new NotImplementedException();

    public void ResetPetStatus() => throw new NotImplementedException();

    public float GetActualStatusValue(CharacterStatusType statusType) => throw new NotImplementedException();

    public float GetStatusValue(CharacterStatusType statusType) => throw new NotImplementedException();

    public float GetAttackPower() => throw new NotImplementedException();

    public void SetStatusValue(CharacterStatusType statusType, float value) => throw new NotImplementedException();

    public void ChangeStatusValue(CharacterStatusType statusType, float value) => throw new NotImplementedException();

    public void ChangeAddStatusValue(CharacterStatusType statusType, float value) => throw new NotImplementedException();

    public OrderedDictionary<CharacterStatusType, float> GetTotalStatusInfoUI() => throw new NotImplementedException();

    public void OnChangedMaxHp(float hpRate) => throw new NotImplementedException();

    public void SetStatusEffectAddValue(StatusEffectType effectType, bool isStart) => throw new NotImplementedException();

    public void CopyMainStatusValues(BattlePlayer other) => throw new NotImplementedException();

    public void ChangeStatus(List<ChangeStatusInfo> statusInfos) => throw new NotImplementedException();

    public void ChangeMainStatusRate(float rate) => throw new NotImplementedException();

    public void SetEternalChangeStatusInfo(List<ChangeStatusInfo> statusInfos) => throw new NotImplementedException();

    public float GetEnhanceStatusEffectValue(int statusEffectId) => throw new NotImplementedException();

    public float GetEnhanceSkillPower(int skillId) => throw new NotImplementedException();
}
