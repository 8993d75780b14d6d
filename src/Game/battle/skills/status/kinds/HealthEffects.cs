using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

/// <summary>Heals by a share of the caster's magical attack.</summary>
public sealed class StatusEffectIncreaseHp(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.IncreaseHPPower(Caster, EffectData.EffectValue);
}

/// <summary>Heals by a share of the unit's own maximum.</summary>
public sealed class StatusEffectIncreaseHpPercent(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.IncreaseHPPercent(target, GetEffectValue());
}

/// <summary>Heals the caster, whoever carries the effect.</summary>
public sealed class StatusEffectHealPercent(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    /// <summary>Without timer and mark: it stays until it is removed or pushed out.</summary>
    public override void Start()
    {
        if (Caster.IsValid()) Caster.IncreaseHPPercent(Caster, GetEffectValue());
    }
}

public sealed class StatusEffectDecreaseHpPercent(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.DecreaseHpPercent(target, GetEffectValue());
}

/// <summary>Heals, and turns what is too much into a shield.</summary>
public sealed class StatusEffectIncreaseHpExceedShield(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.IncreaseHPPowerExceedShield(Caster, GetEffectValue(), OwnerSkillId);

    protected override void OnEnded(BattlePlayer target) => target.RemoveShield(OwnerSkillId);
}

/// <summary>Kills a unit that has no more than this share of its HP left.</summary>
public sealed class StatusEffectExecution(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        if (target.GetHpRate() > EffectData.EffectValue) return;
        target.PlayVisualEffectPointFollow(EffectData.VisualEffect2);
        target.Death();
    }
}
