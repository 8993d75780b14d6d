/*
 * Turns the owner's battle events into casts. SetOwner subscribes one small handler per event, and
 * each handler passes its condition and an optional number to OnMessage. That method checks the
 * skill's state and the condition, then goes directly to ChangeSkillState, so the steps in
 * StartCast, such as starting the cooldown, don't run on this path. Handlers that know the unit
 * involved store it first, because the cast may pick its targets before OnMessage returns.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Casts skills that are triggered by an event, for example when their owner kills an enemy.</summary>
public partial class Skill
{
    /// <summary>The event that triggers the skill, from the skill's own table row. The skill's level doesn't change this event.</summary>
    private readonly SkillCastCondition eventCondition;

    /// <summary>
    /// Read when the target type is LastDamagedPlayer. Until the first TargetHpBelowPercent event
    /// it is null, which gives an empty target list.
    /// </summary>
    private BattlePlayer? lastDamagedPlayer;
    private bool isTriggering;

    /// <summary>
    /// Call ResetAction before setting an owner again, or the earlier subscriptions remain and
    /// events arrive twice or from the old owner.
    /// </summary>
    public void SetOwner(BattlePlayer owner)
    {
        Owner = owner;
        owner.onUseSkill += OnUseSkill;
        owner.onAllyKillEnemy += OnAllyKillEnemy;
        owner.onDied += OnDied;
        owner.onBelowHpZero += OnBelowHpZero;
        owner.onNormalAttack += OnNormalAttack;
        owner.onCritical += OnCritical;
        owner.onKillEnemy += OnKillEnemy;
        owner.onChangeHp += OnChangeHp;
        owner.onTargetHpChanged += OnTargetHpChanged;
        owner.onCheckTargetHpBelowRate += OnCheckTargetHpBelowRate;
        owner.onAttackShield += OnAttackShield;
    }

    /// <summary>Unsubscribes from the owner's events.</summary>
    public void ResetAction()
    {
        // Needs the same Owner that SetOwner subscribed to, and the two lists of events must stay
        // in step.
        Owner.onUseSkill -= OnUseSkill;
        Owner.onAllyKillEnemy -= OnAllyKillEnemy;
        Owner.onDied -= OnDied;
        Owner.onBelowHpZero -= OnBelowHpZero;
        Owner.onNormalAttack -= OnNormalAttack;
        Owner.onCritical -= OnCritical;
        Owner.onKillEnemy -= OnKillEnemy;
        Owner.onChangeHp -= OnChangeHp;
        Owner.onTargetHpChanged -= OnTargetHpChanged;
        Owner.onCheckTargetHpBelowRate -= OnCheckTargetHpBelowRate;
        Owner.onAttackShield -= OnAttackShield;
    }

    /// <param name="argument">The remaining HP from 0 to 1, or the id of the skill that killed an enemy, depending on the event.</param>
    public virtual void OnMessage(SkillCastCondition happened, float argument = 0)
    {
        if (!Enabled || CoolDownTimer.IsCoolingDown || !CheckMessage(happened, argument) || !Board.IsStartBattle() || IsOwnEvent) return;
        // Cast also disables the skill, but with an animation it runs later, and a second event
        // could trigger the skill in between.
        if (SkillData.CastStageOnce == 1) Enabled = false;
        // Covers only events raised while ChangeSkillState runs. Later hits are recognised by
        // HittingSkillId.
        isTriggering = true;
        ChangeSkillState();
        isTriggering = false;
    }

    /// <summary>Whether this skill has caused the event, directly or through a projectile. Skills must not trigger themselves.</summary>
    private bool IsOwnEvent => isTriggering || (SkillData.Id != 0 && Owner.HittingSkillId == SkillData.Id);

    public bool CheckMessage(SkillCastCondition happened, float argument)
    {
        if (happened != eventCondition) return false;
        // The limit is inclusive: with a value of 0.3, a rate of 0.3 or 0.25 passes and 0.5
        // doesn't.
        if (happened.IsDiffRateType()) return argument <= CodeHelper.FloatParse(SkillData.SkillCastConditionValue1);
        if (happened != SkillCastCondition.KillEnemy) return true;
        // A value of 0 accepts a kill by any skill, while 1200 accepts only kills by skill 1200.
        var killingSkill = CodeHelper.FloatParse(SkillData.SkillCastConditionValue1);
        return killingSkill == 0 || killingSkill == argument;
    }

    private void OnUseSkill() => OnMessage(SkillCastCondition.UseSkill);

    private void OnAllyKillEnemy() => OnMessage(SkillCastCondition.AllyKillEnemy);

    private void OnDied(CharacterDieInfo info) => OnMessage(SkillCastCondition.Died);

    private void OnBelowHpZero() => OnMessage(SkillCastCondition.BelowHpZero);

    private void OnNormalAttack(BattlePlayer target) => OnTarget(SkillCastCondition.NormalAttack, target);

    private void OnCritical(BattlePlayer target) => OnTarget(SkillCastCondition.CriticalDamage, target);

    private void OnKillEnemy(BattlePlayer killer, int skillId) => OnMessage(SkillCastCondition.KillEnemy, skillId);

    private void OnChangeHp(int change, float rate) => OnMessage(SkillCastCondition.BelowHpPercent, rate);

    private void OnTargetHpChanged(BattlePlayer target, float rate) => OnTarget(SkillCastCondition.TargetDamaged, target, rate);

    private void OnCheckTargetHpBelowRate(BattlePlayer target, float rate)
    {
        lastDamagedPlayer = target;
        OnMessage(SkillCastCondition.TargetHpBelowPercent, rate);
    }

    private void OnAttackShield() => OnMessage(SkillCastCondition.AttackShield);

    private void OnTarget(SkillCastCondition happened, BattlePlayer target, float argument = 0)
    {
        // Looks through all conditions, whereas OnMessage compares only the first. Targets are
        // therefore replaced even if the skill then doesn't trigger, for example during its
        // cooldown.
        foreach (var info in SkillData.GetSkillCastConditions())
        {
            if (info.condition != happened) continue;
            Targets.Clear();
            Targets.Add(target);
        }

        OnMessage(happened, argument);
    }
}
