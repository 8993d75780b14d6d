using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;

namespace Karvex.Battle;

/// <summary>Casts the skill, step by step.</summary>
public partial class Skill
{
    /// <summary>Called when a fight starts, or when the owner joins a running fight.</summary>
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

    /// <summary>
    /// Starts the cast. If the skill has a casting animation, plays the animation first and then continues with <see cref="ChangeSkillState"/>.
    /// </summary>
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

    /// <summary>Plays the cast animation, which then calls <see cref="Cast"/>. Without an animation, casts immediately.</summary>
    public virtual void ChangeSkillState()
    {
        if (SkillData.AnimationName.Length == 0)
        {
            Cast();
            return;
        }

        EnterState(SkillCastState.Instance, isChangeForce: true);
    }

    /// <summary>Called at the moment when the skill takes effect.</summary>
    public virtual void Cast()
    {
        if (SkillData.CastStageOnce == 1) Enabled = false;
        IsUsedRound = true;
        UsableCountStage--;
        if (!Owner.Exists()) return;
        Owner.PlayVisualEffectPointFollow(SkillData.HitFreezeEffectName);
        Board.PlayFxSound(Owner.GetAttackAudioSource(), SkillData.CastSoundName);
    }

    /// <summary>Called when the cast animation has ended.</summary>
    public virtual void EndCast() { }

    /// <summary>Makes the owner enter a state that plays this skill.</summary>
    protected void EnterState(State<BattlePlayer> state, bool isChangeForce = false)
    {
        // Set the casting skill, because the new state reads it. SkillController only does this for casts that it starts itself.
        Owner.SetCastingSkill(this);
        Owner.ChangeState(state, isChangeForce);
    }
}
