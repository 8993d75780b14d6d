/*
 * Heals the attacker, applies the last damage factors and sends part of the damage back. GetDamage
 * calls Drain, ApplyFinalFactors and ApplyReflection in this order, so healing is based on the
 * damage before the final factors and reflection on the damage after them. Drain and
 * ApplyReflection are called only if the damage is above 0. Reflected damage is dealt as a new hit
 * with a fixed amount, for which GetDamage returns at once, so it can't be reflected again.
 */
using Karvex.Battle.Projectiles;
using Karvex.Battle.StatusEffects;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Handles the effects of a hit on the attacker and on units around the target.</summary>
public sealed partial class DamageController
{
    private static void Drain(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target, float damage)
    {
        var absorb = attacker.GetActualStatusValue(CharacterStatusType.DamageAbsorb) + hit.projectileSkillType switch
        {
            ProjectileSkillType.WheelWind => attacker.GetActualStatusValue(CharacterStatusType.WheelWindHpAbsorb),
            ProjectileSkillType.AmazonBoomerang => attacker.GetActualStatusValue(CharacterStatusType.AmazonBoomerangHpAbsorb),
            _ => 0,
        };
        // This effect sits on the target, so whoever hits it is healed.
        absorb += target.GetAliveStatusEffect(StatusEffectType.TargetDamageAbsorb)?.EffectData.EffectValue ?? 0;
        // The cast drops fractions: 0.15 of 33 damage heals 4 HP.
        if (absorb > 0) attacker.IncreaseHPValue(attacker, (int)(absorb * damage));
        if (target.GetActualStatusValue(CharacterStatusType.ReflectDamage) is > 0 and var reflected)
            attacker.DecreaseHp(target, (int)(reflected * damage));
    }

    /// <summary>Applies the damage modifiers that come after the target's defence and damage reduction.</summary>
    private static float ApplyFinalFactors(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target, float damage)
    {
        // The share of maximum HP bypasses defence and reduction, but the factors below still
        // scale it. With 2000 HP and a rate of 0.05, 100 damage becomes 200, and a synergy rate of
        // 1.2 makes it 240.
        damage += target.GetActualStatusValue(CharacterStatusType.MaxHp) * Math.Max(0, hit.addFixedDamageRate);
        damage *= Math.Max(1, attacker.SynergyDamageIncreaseRate);
        if (target.IsBoss()) damage *= 1 + attacker.GetActualStatusValue(CharacterStatusType.IncreaseBossDamage);
        if (attacker.IsBoss()) damage *= 1 - target.GetActualStatusValue(CharacterStatusType.ReduceBossDamage);
        return damage;
    }

    /// <summary>
    /// The damage passed in doesn't include PvpDamageUpRate yet, so that rate doesn't raise
    /// reflected damage.
    /// </summary>
    private static void ApplyReflection(in DamageProperty hit, BattlePlayer attacker, BattlePlayer target, float damage)
    {
        if (hit.damageSource == DamageSource.Normal)
        {
            if (target.GetAliveStatusEffect(StatusEffectType.ReflectNormalDamage) is { } thorns) Reflect(target, attacker, thorns, damage);
            // An attacker in range is hit by this as well as by the direct reflection above.
            ReflectToEnemiesAround(target, StatusEffectType.ReflectNormalDamageNearby, damage);
        }

        ReflectToEnemiesAround(target, StatusEffectType.ReflectDamageNearby, damage);
    }

    private static void ReflectToEnemiesAround(BattlePlayer target, StatusEffectType type, float damage)
    {
        if (target.GetAliveStatusEffect(type) is not { } effect) return;
        // EffectValue2 is the range around the target, while EffectValue is the reflected
        // fraction.
        var enemies = BattleMapManager.Instance.GetNodeTeamPlayersInRange(
            target.GetLastSegmentNode(), AttackRangeType.Square, (int)effect.EffectData.EffectValue2, TargetTeamType.Enemy, target.TeamType);
        // The damage isn't split: with a fraction of 0.25, a hit of 80 deals 20 to each enemy.
        foreach (var enemy in enemies) Reflect(target, enemy, effect, damage);
    }

    private static void Reflect(BattlePlayer by, BattlePlayer to, StatusEffect effect, float damage)
    {
        // Skip damage of 0, because a hit with a fixed damage of 0 would be calculated from the stats instead.
        if (damage * effect.EffectData.EffectValue is > 0 and var reflected)
            to.Damage(new DamageProperty
            {
                attacker = by,
                damageSource = DamageSource.Skill,
                damageAttackType = DamageType.Magical,
                damageDefenceType = DamageType.Magical,
                fixedDamage = reflected,
            });
    }
}
