using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The unit's HP, MP and shields.</summary>
public sealed partial class BattlePlayer
{
    private readonly DamageController damageController = new();
    private bool isSuperPower;

    /// <summary>The id of the skill that is hitting a target right now, or 0. Stays set while the hit triggers other effects.</summary>
    public int HittingSkillId { get; private set; }

    public float GetHpRate() => status.GetRemainHpRate();

    /// <summary>Applies a hit to the unit. A hit without an attacker is ignored.</summary>
    public void Damage(DamageProperty property)
    {
        if (IsDied() || isSuperPower || property.attacker.OrNone() is not { } attacker) return;
        property.target = this;
        var outerSkillId = attacker.HittingSkillId;
        attacker.HittingSkillId = property.skillId;
        var result = damageController.GetDamage(property);
        if (result.damage > 0) TakeHit(attacker, property, result);
        attacker.HittingSkillId = outerSkillId;
        if (result.damageFloatType.IsShowPlainText()) ShowFloater(0, result.damageFloatType);
    }

    public void DecreaseHp(BattlePlayer? attacker, int value)
    {
        var result = new DamageResult { damage = value };
        status.DecreaseHp(attacker, ref result, 0);
    }

    /// <summary>Reduces HP by a fraction of the caster's maximum HP.</summary>
    public void DecreaseHpPercent(BattlePlayer? caster, float rate) =>
        DecreaseHp(caster, (int)(ValueOf(caster, CharacterStatusType.MaxHp) * rate));

    public void IncreaseHPPower(BattlePlayer? caster, float power) =>
        status.IncreaseHP(caster, (int)(ValueOf(caster, CharacterStatusType.MagicalAttackPower) * power));

    public void IncreaseHPValue(BattlePlayer? caster, int value) => status.IncreaseHP(caster, value);

    public void IncreaseHPPercent(BattlePlayer? caster, float rate) =>
        status.IncreaseHP(caster, (int)(ValueOf(caster, CharacterStatusType.MaxHp) * rate));

    /// <summary>Heals the unit. Any healing beyond the maximum HP becomes a shield.</summary>
    public void IncreaseHPPowerExceedShield(BattlePlayer? caster, float power, int ownerSkillId)
    {
        var rest = status.IncreaseHP(caster, (int)(ValueOf(caster, CharacterStatusType.MagicalAttackPower) * power));
        if (rest > 0) AddShield(ownerSkillId, rest);
    }

    public void AddShield(int ownerSkillId, float shieldHp) => status.AddShield(ownerSkillId, shieldHp);

    public void RemoveShield(int ownerSkillId) => status.RemoveShield(ownerSkillId);

    public void RemoveAllShields() => status.RemoveAllShields();

    public float GetTotalNormalShieldHp() => status.GetTotalNormalShieldHp();

    /// <summary>Changes MP, and returns the amount by which MP has actually changed.</summary>
    public float ChangeMp(int value) => status.ChangeMp(value);

    public void ResetMp() => status.ResetMp();

    public void ChangeMpFull() => status.ChangeMpFull();

    public void IncreaseFullMp() => status.IncreaseFullMp();

    public bool IsMpFull() => status.IsMpFull();

    /// <summary>For developers: turns immunity to hits on or off. The unit can still lose HP in other ways, such as poison.</summary>
    public void ToggleSuperPower() => isSuperPower = !isSuperPower;

    private void TakeHit(BattlePlayer attacker, in DamageProperty property, DamageResult result)
    {
        PlayHitEffect(property.hitEffectName, attacker.Object.Position);
        Board.PlayFxSound(hitAudioSource, property.hitSoundName);
        var amount = (int)result.damage;
        status.DecreaseHp(attacker, ref result, property.skillId);
        Board.LogAttackDamage(attacker, amount);
        Board.LogDamageTaken(this, amount);
        ShowDamageEffect(attacker.Object.Position);
    }

    private void ShowFloater(int change, DamageFloatType type) => Board.ShowDamageFloater(effectPointFollower.Object, change, type);

    private static float ValueOf(BattlePlayer? caster, CharacterStatusType statusType) => caster?.GetActualStatusValue(statusType) ?? 0;
}
