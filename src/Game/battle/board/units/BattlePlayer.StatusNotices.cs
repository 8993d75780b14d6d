/*
 * Connects the unit with its stats object in both directions. SubscribeToStatus makes the unit the
 * owner and sets the callbacks for HP, MP, shield and death, most of which end in the unit's own
 * events. Through IBattleUnit, the stats can query the unit and report hits and kills.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Callbacks through which <see cref="CharacterStatusData"/> reports changed stats and hits to the unit.</summary>
public sealed partial class BattlePlayer : IBattleUnit
{
    bool IBattleUnit.IsValid => this.IsValid();

    bool IBattleUnit.IsDead => IsDied();

    int IBattleUnit.KillCount => Board.GetKillCount(Id);

    void IBattleUnit.LogHeal(IBattleUnit? caster, int amount) => Board.LogHeal(caster as BattlePlayer, amount);

    void IBattleUnit.OnHitBy(IBattleUnit attacker) => finalAttackerPos = ((BattlePlayer)attacker).Object.Position;

    void IBattleUnit.OnCheckTargetHpBelowRate(IBattleUnit? target, float hpRate) => onCheckTargetHpBelowRate?.Invoke((BattlePlayer)target!, hpRate);

    void IBattleUnit.OnKillEnemy(int skillId) => onKillEnemy?.Invoke(this, skillId);

    void IBattleUnit.OnTargetHpChanged(IBattleUnit? target, float hpRate) => onTargetHpChanged?.Invoke((BattlePlayer)target!, hpRate);

    void IBattleUnit.OnAttackShield() => onAttackShield?.Invoke();

    private void SubscribeToStatus()
    {
        status.Owner = this;
        status.OwnerId = Id;
        // False as well if there is no character data, since null never equals 1.
        status.IsUseMana = CharacterData?.UseMana == 1;
        status.onChangeHp = OnChangeHp;
        // The lambda reads the event at each call, so handlers that subscribe later are reached
        // too.
        status.onChangeMp = rate => onChangeMp?.Invoke(rate);
        status.onDead = Death;
        status.onHpBelowZero = () => onBelowHpZero?.Invoke();
        status.onChangedHpShield = (total, shield) => onChangeShield?.Invoke(total, shield);
    }

    private void OnChangeHp(int change, float hpRate, DamageFloatType floatType)
    {
        // Check that the unit still exists, because the hit may have removed it.
        if (effectPointFollower.Exists()) ShowFloater(change, floatType);
        // Raised even when no floater is shown, so listeners don't miss a change.
        onChangeHp?.Invoke(change, hpRate);
    }

    private void GainMpForKill(BattlePlayer killer, int skillId)
    {
        // The cast drops the fraction: 12.9 gives 12 MP, and 0.5 passes the check but gives 0.
        if (GetActualStatusValue(CharacterStatusType.IncreaseMpKillEnemy) is > 0 and var gain) ChangeMp((int)gain);
    }
}
