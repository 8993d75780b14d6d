using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

/// <summary>Heals the unit by a percentage of the caster's magical attack.</summary>
public sealed class StatusEffectIncreaseHp(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.IncreaseHPPower(Caster, EffectData.EffectValue);
}

/// <summary>Heals the unit by a percentage of its own maximum HP.</summary>
public sealed class StatusEffectIncreaseHpPercent(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.IncreaseHPPercent(target, GetEffectValue());
}

/// <summary>Heals the caster, even if another unit has the effect.</summary>
public sealed class StatusEffectHealPercent(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    /// <summary>Heals the caster. The effect has no timer, so it stays until it is removed or replaced.</summary>
    public override void Start()
    {
        if (Caster.IsValid()) Caster.IncreaseHPPercent(Caster, GetEffectValue());
    }
}

public sealed class StatusEffectDecreaseHpPercent(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.DecreaseHpPercent(target, GetEffectValue());
}

/// <summary>Heals the unit, and turns the excess into a shield.</summary>
public sealed class StatusEffectIncreaseHpExceedShield(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.IncreaseHPPowerExceedShield(Caster, GetEffectValue(), OwnerSkillId);

    protected override void OnEnded(BattlePlayer target) => target.RemoveShield(OwnerSkillId);
}

/// <summary>Kills the unit if its HP, as a fraction of the maximum, is at or below the value in the table row.</summary>
public sealed class StatusEffectExecution(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        if (target.GetHpRate() > EffectData.EffectValue) return;
        target.PlayVisualEffectPointFollow(EffectData.VisualEffect2);
        target.Death();
    }
}
