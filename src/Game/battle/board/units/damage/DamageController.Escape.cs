/*
 * Settles by chance and status effects whether a hit lands and whether it is critical. GetDamage
 * calls FindEscape first and stops if it returns a value, so an avoided hit never reaches
 * DiceCritical or uses up its one-time effect. AddCritical runs only after DiceCritical returns
 * true, and before defence is applied. These checks change both units, so calling them again for
 * the same hit would use up more charges and effects.
 */
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Decides whether a hit is avoided, and whether it is critical.</summary>
public sealed partial class DamageController
{
    /// <summary>Returns how the target avoids the hit, or null if the hit lands.</summary>
    private static DamageFloatType? FindEscape(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target)
    {
        var isNormal = hit.damageSource == DamageSource.Normal;
        if (isNormal && attacker.HasAliveStatusEffect(StatusEffectType.Blind)) return DamageFloatType.Miss;
        if (target.HasAliveStatusEffect(StatusEffectType.Invincible)) return DamageFloatType.Block;
        if (target.HasAliveStatusEffect(StatusEffectType.ForwardDamageImmune) && IsInFront(attacker, target)) return DamageFloatType.Block;
        if (isNormal && target.GetActualStatusValue(CharacterStatusType.NormalAttackDodge) is > 0 and var dodge && Dice(dodge))
            return DamageFloatType.Dodge;
        // This also happens if the shield below then blocks the hit, but not if an earlier check
        // has returned.
        if (target.GetAliveStatusEffect(StatusEffectType.ReflectStatusEffect) is { } reflected)
            attacker.ApplyStatusEffect([(int)reflected.EffectData.EffectValue2]);
        if (target.GetActualStatusValue(CharacterStatusType.InvincibleShield) <= 0) return null;
        // Each block uses up one charge. The shield is checked last, so hits avoided for another
        // reason cost none.
        target.ChangeAddStatusValue(CharacterStatusType.InvincibleShield, -1);
        return DamageFloatType.Block;
    }

    /// <summary>Decides whether the hit is critical. Skills can only hit critically if a stat or an effect allows it.</summary>
    private static bool DiceCritical(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target)
    {
        var isForced = hit.isForceCritical;
        var isAllowed = hit.damageSource == DamageSource.Normal || attacker.GetActualStatusValue(CharacterStatusType.SkillCritical) > 0;
        if (attacker.HasAliveStatusEffect(StatusEffectType.ForceSkillCriticalOne))
        {
            isAllowed = isForced = true;
            // Any hit that gets this far uses up the effect, even a normal attack.
            attacker.RemoveEffectType(StatusEffectType.ForceSkillCriticalOne);
        }

        // A forced critical is refused here too: isForceCritical alone isn't enough for a skill.
        if (!isAllowed) return false;
        var rate = attacker.GetActualStatusValue(CharacterStatusType.CriticalRate)
            - target.GetActualStatusValue(CharacterStatusType.CriticalRateReduce);
        return Dice(rate) || isForced;
    }

    private static float AddCritical(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target, float damage)
    {
        // The stat is a full multiplier, so 1 is subtracted to get the extra part. With 1.5 + 0.2
        // - 1 = 0.7 and a reduction of 0.2 on the target, 100 becomes 150.
        var rate = attacker.GetActualStatusValue(CharacterStatusType.CriticalDamageRate) + hit.additionalCriticalDamageRate - 1;
        if (attacker.GetAliveStatusEffect(StatusEffectType.ExtraCriticalDamage) is { } extra && extra.EffectData.Rate >= Chance.Percent())
            rate += extra.GetEffectValue();
        // Handlers run before the target's CriticalDamageReduce is read, so a change they make to
        // it affects this hit.
        attacker.onCritical?.Invoke(target);
        return damage + damage * Math.Max(0, rate - target.GetActualStatusValue(CharacterStatusType.CriticalDamageReduce));
    }

    /// <summary>Returns true with the given probability, from 0 to 1.</summary>
    private static bool Dice(float rate) => rate * 10000 >= Chance.Below(1, 10001);
}
