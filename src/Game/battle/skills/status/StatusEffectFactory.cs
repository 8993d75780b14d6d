/*
 * Turns a status effect id and a level into a new effect object that is configured but not yet
 * started. CreateStatusEffect looks up the table row, lets Create choose the class from the row's
 * type, and then sets the level values and the control priority.
 * StatusEffectController.ApplyEffect checks the result against the unit's other effects, fills in
 * caster and target, and only then calls Start.
 */
using Engine;
using Karvex.Battle.StatusEffects;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Creates status effects from their table rows.</summary>
public sealed class StatusEffectFactory
{
    /// <summary>The priorities of control effects. A new control effect replaces control effects with the same or a lower priority.</summary>
    private static readonly Dictionary<StatusEffectType, int> ccPriorityInfo = new()
    {
        [StatusEffectType.Freezing] = 10,
        [StatusEffectType.KnockbackJump] = 6,
        [StatusEffectType.KnockBack] = 5,
        [StatusEffectType.Stun] = 1,
        [StatusEffectType.Provocation] = 1,
        [StatusEffectType.Confusion] = 1,
        [StatusEffectType.Fear] = 1,
        [StatusEffectType.MakeCake] = 1,
    };

    /// <summary>Creates a status effect, or returns null if the id is unknown.</summary>
    /// <param name="level">The level, or 0 to use the values in the effect's own table row.</param>
    public StatusEffect? CreateStatusEffect(int statusEffectId, int level)
    {
        // An unknown id is logged but doesn't throw: ApplyEffect returns on null, before it has
        // changed any of the unit's effects.
        if (ClientDataStore.Instance.GetStatusEffectData(statusEffectId) is not { } row)
        {
            Log.Error($"No StatusEffect Data Id : {statusEffectId}");
            return null;
        }

        var effect = Create(row);
        // Must happen before Start, which copies the duration into the timers. If the row has
        // value 10 and duration 5, a level with value 15 and duration 0 gives 15 for 5. Without
        // level data, the row's values stay.
        if (level > 0) effect.SetLevelData(ClientDataStore.Instance.GetStatusEffectLevelData(statusEffectId, level));
        // Types missing from the table get 0, so ApplyEffect skips the control check for them.
        // With KnockBack (5) active, a new Stun (1) is refused, while Freezing (10) ends the
        // KnockBack.
        effect.CCPriority = ccPriorityInfo.GetValueOrDefault(row.GetEffectType());
        return effect;
    }

    /// <summary>
    /// A type without a case silently becomes a StatusEffectNormal. That suits types such as
    /// CCImmune and ExtraNormalAttack, which the controller's queries find by type, but a type with
    /// its own behaviour needs a case here.
    /// </summary>
    private static StatusEffect Create(ClientStatusEffectData row) => row.GetEffectType() switch
    {
        StatusEffectType.Stun => new StatusEffectStun(row),
        StatusEffectType.Freezing => new StatusEffectFreezing(row),
        StatusEffectType.Confusion => new StatusEffectConfusion(row),
        StatusEffectType.KnockBack => new StatusEffectKnockBack(row),
        StatusEffectType.Poison => new StatusEffectDotHpPercentDamage(row),
        StatusEffectType.Bleeding => new StatusEffectDotDamage(row),
        StatusEffectType.HealPercent => new StatusEffectHealPercent(row),
        StatusEffectType.DotHeal => new StatusEffectDoTHeal(row),
        StatusEffectType.DotHealHPPercent => new StatusEffectDoTHealHPPercent(row),
        StatusEffectType.DotMpRecoveryPeriod => new StatusEffectDoTMpRecoveryPeriod(row),
        StatusEffectType.DotMpRecovery => new StatusEffectDoTMpRecovery(row),
        StatusEffectType.ReleaseDebuff => new StatusEffectReleaseDebuff(row),
        StatusEffectType.IncreaseHp => new StatusEffectIncreaseHp(row),
        StatusEffectType.IncreaseHpPercent => new StatusEffectIncreaseHpPercent(row),
        StatusEffectType.DecreaseHpPercent => new StatusEffectDecreaseHpPercent(row),
        StatusEffectType.IncreaseHpExceedShield => new StatusEffectIncreaseHpExceedShield(row),
        StatusEffectType.Fear => new StatusEffectFear(row),
        StatusEffectType.Execution => new StatusEffectExecution(row),
        StatusEffectType.BattleGold => new StatusEffectBattleGold(row),
        StatusEffectType.ChangeMp => new StatusEffectChangeMp(row),
        StatusEffectType.ChangeMpFirstFull => new StatusEffectChangeMpFirstFull(row),
        StatusEffectType.StealMp => new StatusEffectStealMp(row),
        StatusEffectType.ShieldMagicPower => new StatusEffectShieldMagicPower(row),
        StatusEffectType.ShieldHPPercent => new StatusEffectShieldHPPercent(row),
        StatusEffectType.StandingFire => new StatusEffectStandingFire(row),
        StatusEffectType.Provocation => new StatusEffectProvocation(row),
        StatusEffectType.MakeCake => new StatusEffectMakeCake(row),
        StatusEffectType.RemoveShield => new StatusEffectRemoveShield(row),
        StatusEffectType.KnockbackJump => new StatusEffectKnockbackJump(row),
        _ => new StatusEffectNormal(row),
    };
}
