/*
 * Handles effects that need little more than a changed stat. Both OnStarted and OnEnded first call
 * ChangeStat, which has the target update its value for this effect type, and then switch on the
 * type for the few that also need a visual change, a flag or a message. A type without a case gets
 * the stat update alone.
 */
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.StatusEffects;

/// <summary>An effect without its own class. Most of these effects change the stat of the same name or are only checked by other code.</summary>
public sealed class StatusEffectNormal(ClientStatusEffectData effectData) : StatusEffect(effectData)
{
    protected override void OnStarted(BattlePlayer target)
    {
        ChangeStat(target);
        switch (EffectType)
        {
            case StatusEffectType.Stealth: target.ChangeAlpha(0.5f); break;
            case StatusEffectType.ReuseTeleportSkill: target.IsReadyReuseTeleportSkill = true; break;
            case StatusEffectType.WheelWind: target.ChangeAnim("skill"); break;
        }
    }

    protected override void OnEnded(BattlePlayer target)
    {
        ChangeStat(target);
        switch (EffectType)
        {
            case StatusEffectType.Stealth: target.ChangeAlpha(1); break;
            case StatusEffectType.WheelWind: Tell(target, BattleMessageType.TIME_OUT_WHEEL_WIND); break;
            case StatusEffectType.StandInPlaceDuration: Tell(target, BattleMessageType.TIME_OUT_STAND_IN_DURATION); break;
        }
    }

    private void ChangeStat(BattlePlayer target)
    {
        // Read the HP rate before the next line changes the stat, because OnChangedMaxHp needs the
        // rate from before the change.
        var hpRate = target.GetHpRate();
        target.SetStatusEffectAddValue(EffectType);
        switch (EffectType)
        {
            case StatusEffectType.MaxHp or StatusEffectType.MaxHpPercent: target.OnChangedMaxHp(hpRate); break;
            case StatusEffectType.AttackSpeed: target.OnChangedAttackSpeed(); break;
            case StatusEffectType.MoveSpeed: target.OnChangedMoveSpeed(); break;
        }
    }
}
