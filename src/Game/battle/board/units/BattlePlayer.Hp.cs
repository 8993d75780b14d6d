using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>HP, MP and shields.</summary>
public sealed partial class BattlePlayer
{
    public float GetHpRate() => throw new NotImplementedException();

    public void Damage(DamageProperty property) => throw new NotImplementedException();

    public void DecreaseHp(BattlePlayer? attacker, int value) => throw new NotImplementedException();

    public void DecreaseHpPercent(BattlePlayer? caster, float rate) => throw new NotImplementedException();

    public void IncreaseHPPower(BattlePlayer? caster, float power) => throw new NotImplementedException();

    public void IncreaseHPValue(BattlePlayer? caster, int value) => throw new NotImplementedException();

    public void IncreaseHPPercent(BattlePlayer? caster, float rate) => throw new NotImplementedException();

    public void IncreaseHPPowerExceedShield(BattlePlayer? caster, float power, int ownerSkillId) => throw new NotImplementedException();

    public void AddShield(int ownerSkillId, float shieldHp) => throw new NotImplementedException();

    public void RemoveShield(int ownerSkillId) => throw new NotImplementedException();

    public void RemoveAllShields() => throw new NotImplementedException();

    public float GetTotalNormalShieldHp() => throw new NotImplementedException();

    public float ChangeMp(int value) => throw new NotImplementedException();

    public void ResetMp() => throw new NotImplementedException();

    public void ChangeMpFull() => throw new NotImplementedException();

    public void IncreaseFullMp() => throw new NotImplementedException();

    public bool IsMpFull() => throw new NotImplementedException();

    public void ToggleSuperPower() => throw new NotImplementedException();
}
