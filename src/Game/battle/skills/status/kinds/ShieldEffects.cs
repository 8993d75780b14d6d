/*
 * Implements status effects that add or clear shields or release debuffs. The two shield effects
 * work out an amount in OnStarted, add it to the target under the skill's id, and use that same id
 * in OnEnded to take it away. The other two act once in OnStarted and have no end step of their
 * own.
 */
using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.StatusEffects;

/// <summary>A shield based on the unit's own maximum HP.</summary>
public sealed class StatusEffectShieldHPPercent(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        // The target's shield increase is added to the rate, not multiplied with it: 0.2 plus 0.1
        // on 1000 maximum HP with a second value of 50 gives 350.
        var rate = GetEffectValue() + target.GetActualStatusValue(CharacterStatusType.IncreaseShield);
        target.AddShield(OwnerSkillId, rate * target.GetActualStatusValue(CharacterStatusType.MaxHp) + GetEffectValue2());
    }

    // Removes any shield of this skill, even one that another effect has added.
    protected override void OnEnded(BattlePlayer target) => target.RemoveShield(OwnerSkillId);
}

/// <summary>A shield based on the caster's magical attack.</summary>
public sealed class StatusEffectShieldMagicPower(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        // The amount depends on the caster's stats, so no shield is added once the caster is gone.
        if (!Caster.Exists()) return;
        var bonus = Caster.GetActualStatusValue(CharacterStatusType.IncreaseShield);
        target.AddShield(OwnerSkillId, (GetEffectValue() + bonus) * Caster.GetActualStatusValue(CharacterStatusType.MagicalAttackPower) + bonus);
    }

    protected override void OnEnded(BattlePlayer target) => target.RemoveShield(OwnerSkillId);
}

public sealed class StatusEffectRemoveShield(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.RemoveAllShields();
}

public sealed class StatusEffectReleaseDebuff(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target) => target.ReleaseDebuffs();
}
