using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;

namespace Karvex.Battle;

/// <summary>From the start of a cast to its end.</summary>
public partial class Skill
{
    /// <summary>Called at the start of a round.</summary>
    public void CastStartSkill()
    {
        if (SkillData.IsStartCastSkill == 1 && CheckSkillCondition(SkillData.GetSkillCastConditions())) ChangeSkillState();
        if (SkillData.IsStartCoolTimer == 1)
        {
            CoolDownTimer.StartCoolDown();
            if (SkillData.IsAutoCastCoolTime == 1) CoolDownTimer.CastEachTime(StartCast);
        }
        else if (SkillData.IsCheckCoolTimer != 0) CoolDownTimer.Disable();
        else CoolDownTimer.ForceIsCoolingDown(false);
    }

    /// <summary>A casting animation comes first, where there is one, and leads to <see cref="ChangeSkillState"/>.</summary>
    public virtual void StartCast()
    {
        if (SkillData.CastingAnimName.Length > 0)
        {
            EnterState(SkillCastingAnimState.Instance, isChangeForce: true);
            return;
        }

        IsPreviousUse = true;
        Owner.PlayVisualEffectPosition(SkillData.CasterPositionEffectName, Owner.GetPosition());
        CoolDownTimer.StartCoolDown();
        ChangeSkillState();
    }

    /// <summary>Plays the cast animation, which leads to <see cref="Cast"/>; without an animation it casts at once.</summary>
    public virtual void ChangeSkillState()
    {
        if (SkillData.AnimationName.Length == 0)
        {
            Cast();
            return;
        }

        EnterState(SkillCastState.Instance, isChangeForce: true);
    }

    /// <summary>The moment at which the skill takes effect.</summary>
    public virtual void Cast()
    {
        if (SkillData.CastStageOnce == 1) Enabled = false;
        IsUsedRound = true;
        UsableCountStage--;
        if (!Owner.Exists()) return;
        Owner.PlayVisualEffectPointFollow(SkillData.HitFreezeEffectName);
        Board.PlayFxSound(Owner.GetAttackAudioSource(), SkillData.CastSoundName);
    }

    /// <summary>The cast animation has ended.</summary>
    public virtual void EndCast() { }

    /// <summary>A state asks the unit's casting skill what to do. Casts out of events and timers were not chosen by the
    /// controller, so the skill makes itself known first.</summary>
    protected void EnterState(State<BattlePlayer> state, bool isChangeForce = false)
    {
        Owner.SetCastingSkill(this);
        Owner.ChangeState(state, isChangeForce);
    }
}
