using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>Applies damage and healing to the unit.</summary>
public partial class CharacterStatusData
{
    public float GetRemainHpRate() => RateOfMaxHp(Hp);

    /// <summary>Applies damage, first to the shields and then to the HP. Does nothing unless the attacker and this unit are alive.</summary>
    /// <remarks>Don't change the order of the callbacks, because the callback for the unit's death may rebuild this stat block.</remarks>
    public void DecreaseHp(IBattleUnit? attacker, ref DamageResult result, int skillId)
    {
        if (attacker is not { IsValid: true } || Owner is { IsDead: true }) return;
        var shown = (int)result.damage;
        var isShieldHit = AbsorbByShields(ref result.damage);
        attacker.OnCheckTargetHpBelowRate(Owner, GetRemainHpRate());
        Hp -= MathF.Truncate(result.damage);
        Owner?.OnHitBy(attacker);
        ReportFatalHit(attacker, skillId);
        onChangeHp?.Invoke(-shown, GetRemainHpRate(), result.damageFloatType);
        attacker.OnTargetHpChanged(Owner, GetRemainHpRate());
        if (!isShieldHit) return;
        ReportShields();
        attacker.OnAttackShield();
    }

    /// <summary>Heals the unit. Returns the amount that exceeds the maximum HP. Dead units can't be healed.</summary>
    public float IncreaseHP(IBattleUnit? caster, int increaseValue)
    {
        if (Owner is { IsDead: true }) return 0f;
        var total = increaseValue
            + (int)(GetActualStatusValue(CharacterStatusType.IncreaseHpRecovery) * increaseValue);
        if (total > 0 && Owner?.HasAliveStatusEffect(StatusEffectType.HealBan) == true) return 0f;
        var (old, maximum) = (Hp, MaxHp);
        var overflow = Math.Max(0f, old + total - maximum);
        var healed = overflow > 0f ? maximum - old : total;
        Hp = overflow > 0f ? maximum : old + total;
        if (healed > 0f) onChangeHp?.Invoke((int)healed, GetRemainHpRate(), DamageFloatType.PhysicalDamage);
        Owner?.LogHeal(caster, (int)healed);
        return overflow;
    }

    /// <summary>Called when the maximum HP has changed. Sets the HP to the given fraction of the new maximum.</summary>
    public void ChangeMaxHp(float hpRate)
    {
        var old = Hp;
        Hp = MaxHp * hpRate;
        onChangeHp?.Invoke((int)(Hp - old), GetRemainHpRate(), DamageFloatType.None);
    }

    private void ReportFatalHit(IBattleUnit attacker, int skillId)
    {
        if (Hp > 0f) return;
        Hp = 0f;
        onHpBelowZero?.Invoke();
        if (Hp > 0f) return;
        attacker.OnKillEnemy(skillId);
        onDead?.Invoke();
    }

    private float RateOfMaxHp(float amount) => Rate(amount, MaxHp);

    private static float Rate(float amount, float maximum) => maximum > 0f ? amount / maximum : 0f;
}
