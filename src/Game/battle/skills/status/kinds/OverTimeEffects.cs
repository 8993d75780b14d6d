using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

/// <summary>Damage over time that counts as skill damage of the caster. Defence reduces the damage, and shields absorb it.</summary>
public sealed class StatusEffectDotDamage(ClientStatusEffectData effectData) : StatusEffectDot(effectData)
{
    protected override void DotProcess()
    {
        if (!Target.Exists()) return;
        Target.Damage(new()
        {
            attacker = Caster,
            damageSource = DamageSource.Skill,
            damageAttackType = EffectData.EDamageAttackType,
            damageDefenceType = EffectData.EDamageDefenceType,
            power = GetEffectValue(),
            skillId = OwnerSkillId,
        });
    }
}

/// <summary>Damages the unit by a percentage of its maximum HP, regardless of its defence.</summary>
public sealed class StatusEffectDotHpPercentDamage(ClientStatusEffectData effectData) : StatusEffectDot(effectData)
{
    protected override void DotProcess()
    {
        if (Target.IsValid()) Target.DecreaseHpPercent(Target, GetEffectValue());
    }
}

public sealed class StatusEffectDoTHeal(ClientStatusEffectData effectData) : StatusEffectDot(effectData)
{
    protected override void DotProcess()
    {
        if (Caster.Exists() && Target.Exists()) Target.IncreaseHPPower(Caster, GetEffectValue());
    }
}

/// <summary>Heals the unit by a percentage of the caster's maximum HP.</summary>
public sealed class StatusEffectDoTHealHPPercent(ClientStatusEffectData effectData) : StatusEffectDotPeriod(effectData)
{
    protected override void DotProcess()
    {
        if (!Caster.Exists() || !Target.Exists()) return;
        Target.PlayVisualEffectPointFollow(EffectData.VisualEffect2);
        Target.IncreaseHPPercent(Caster, GetEffectValue());
    }
}

public sealed class StatusEffectDoTMpRecovery(ClientStatusEffectData effectData) : StatusEffectDot(effectData)
{
    protected override void DotProcess() => RecoverMp();
}

public sealed class StatusEffectDoTMpRecoveryPeriod(ClientStatusEffectData effectData) : StatusEffectDotPeriod(effectData)
{
    protected override void DotProcess() => RecoverMp();
}
