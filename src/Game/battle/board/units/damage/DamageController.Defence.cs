/*
 * Reduces the damage by the target's defence, then works out bonuses and reductions from stats and
 * status effects. GetDamage calls Defend after any critical bonus, feeds the result to AddExtra,
 * and passes what comes out to GetIncrease. GetIncrease returns an amount and GetReduction a
 * fraction, and GetDamage applies both to the same value, so they add up instead of compounding.
 * AddExtra also changes the target, so it must run just once per hit.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Applies defence and other stats that change the damage.</summary>
public sealed partial class DamageController
{
    private static float Defend(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target, float damage)
    {
        // Other damage types get a defence of 0, so the formula below leaves their damage as it
        // is.
        var defence = hit.damageDefenceType switch
        {
            DamageType.Physical => Pierce(
                target.GetActualStatusValue(CharacterStatusType.PhysicalDefencePower),
                attacker.GetActualStatusValue(CharacterStatusType.PhysicalArmorPenetrationPercent) + hit.addPhysicalArmorPenetration,
                attacker.GetActualStatusValue(CharacterStatusType.PhysicalArmorPenetration)),
            DamageType.Magical => Pierce(
                target.GetActualStatusValue(CharacterStatusType.MagicalDefencePower),
                attacker.GetActualStatusValue(CharacterStatusType.MagicalArmorPenetrationPercent) + hit.addMagicalArmorPenetration,
                attacker.GetActualStatusValue(CharacterStatusType.MagicalArmorPenetration)),
            _ => 0,
        };
        // This keeps the divisor below at 30 or more. At a defence of -300 it would be 0.
        defence = Math.Max(defence, MinDefence);
        // A defence of 300 gives 300 / 600, so half the damage is lost. A defence of -270 gives
        // -270 / 30 = -9, so 100 becomes 1000. The bonus for wounds is added afterwards, so this
        // formula doesn't reduce it.
        return damage - defence / (defence + HalfDefence) * damage + GetBonusForWounds(attacker, target);
    }

    /// <summary>
    /// Both parts start from the full defence: 600 with a share of 0.25 and an amount of 150 leaves
    /// 600 - 150 - 150 = 300. The share is capped at 1, but the amount can still push the result
    /// below 0.
    /// </summary>
    private static float Pierce(float defence, float share, float amount) => defence - defence * Math.Min(1, share) - amount;

    /// <summary>Returns extra magical damage, which grows as the target loses HP.</summary>
    private static float GetBonusForWounds(BattlePlayer attacker, BattlePlayer target) =>
        attacker.HasAliveStatusEffect(StatusEffectType.AddMagicalDecreaseHpRate)
            ? (1 - target.GetHpRate()) * attacker.GetActualStatusValue(CharacterStatusType.MagicalAttackPower) * 100
                / (target.GetActualStatusValue(CharacterStatusType.MagicalDefencePower) + 100)
            : 0;

    /// <summary>Adds extra damage and a status effect to some normal attacks of units with the <c>AddDamage</c> effect.</summary>
    private static float AddExtra(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target, float damage)
    {
        if (hit.damageSource != DamageSource.Normal || attacker.GetAliveStatusEffect(StatusEffectType.AddDamage) is not { } extra
            || extra.EffectData.Rate < Chance.Percent()) return damage;
        target.ApplyStatusEffect([extra.EffectData.AddStatusEffectId]);
        // The flat bonus comes after defence, which therefore doesn't reduce it, but the later
        // rates do scale it.
        return damage + extra.GetEffectValue();
    }

    /// <summary>Returns the amount by which stats and status effects of both units increase the damage. Can be negative.</summary>
    private static float GetIncrease(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target, float damage)
    {
        // The switch binds tighter than the plus sign, so DamageIncrease counts for all damage
        // types.
        var rate = attacker.GetActualStatusValue(CharacterStatusType.DamageIncrease) + hit.damageDefenceType switch
        {
            DamageType.Physical => attacker.GetActualStatusValue(CharacterStatusType.PhysicalDamageIncrease)
                - target.GetActualStatusValue(CharacterStatusType.PhysicalDamageReduce),
            DamageType.Magical => attacker.GetActualStatusValue(CharacterStatusType.MagicalDamageIncrease)
                - target.GetActualStatusValue(CharacterStatusType.MagicalDamageReduce),
            _ => 0,
        };
        if (attacker.GetAliveStatusEffect(StatusEffectType.DamageIncreaseDistance) is { } far)
            rate += far.GetEffectValue() * attacker.GetCellsTo(target);
        // The effect sits on the target and is looked up by skill id. A negative total counts as
        // 0.
        if (hit.skillId != 0) rate += Math.Max(0, target.GetAliveEffectValue2TotalValue(StatusEffectType.SkillDamageIncrease, hit.skillId));
        if (hit.damageSource == DamageSource.Normal) rate -= target.GetActualStatusValue(CharacterStatusType.NormalDamageReduce);
        return rate * damage;
    }

    /// <summary>
    /// Sums fractions without a limit. GetDamage caps the sum, so 0.5 + 0.3 + 0.3 = 1.1 prevents
    /// only 0.9 of the damage.
    /// </summary>
    private static float GetReduction(BattlePlayer attacker, BattlePlayer target)
    {
        var rate = target.GetActualStatusValue(CharacterStatusType.DamageReduce);
        // EffectValue2 is the lowest HP rate at which this effect still works, and EffectValue is
        // the reduction.
        if (target.GetAliveStatusEffect(StatusEffectType.DamageReduceRemainHpRate) is { } healthy
            && healthy.EffectData.EffectValue2 <= target.GetHpRate())
            rate += healthy.EffectData.EffectValue;
        if (target.GetAliveStatusEffect(StatusEffectType.ForwardDamageReduce) is { } front && IsInFront(attacker, target))
            rate += front.GetEffectValue();
        if (target.GetAliveStatusEffect(StatusEffectType.ShieldDamageReduce) is { } shield && target.GetTotalNormalShieldHp() > 0)
            rate += shield.GetEffectValue();
        return rate;
    }
}
