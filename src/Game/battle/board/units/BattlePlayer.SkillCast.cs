using System.Numerics;
using Engine;
using Karvex.Battle.AI;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>The steps of casting a skill, called by the skill states.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Plays the skill's animation in the direction in which the skill fires, or towards the target.</summary>
    /// <param name="isAnim2">Whether to play the second of the skill's two animations.</param>
    public void PlayerSkillAnim(bool isAnim2)
    {
        if (CastingSkill is not { } skill) return;
        Board.PlayFxSound(attackAudioSource, skill.SkillData.StartSoundName);
        AttackDir = GetAttackDir();
        var direction = skill.FireDir != Vector3.Zero ? skill.FireDir : AttackDir;
        ChangeAnim(direction, isAnim2 ? skill.GetAnimationName2() : skill.GetAnimationName());
    }

    public void PlayCastingAnimName()
    {
        if (CastingSkill is not { } skill) return;
        AttackDir = GetAttackDir();
        ChangeAnim(AttackDir, skill.GetCastingAnimName());
    }

    public void SetAttackAnimTimeScale()
    {
        if (HasAliveStatusEffect(Misc.StatusEffectType.StandingFireAttackSpeed)) animController.SetAttackAnimTimeScale();
    }

    public void SetRunAnimTimeScale() => animController.SetRunAnimTimeScale();

    public void CastCastingSkill() => CastingSkill?.Cast();

    public void ChangeSkillStateCastingSkill() => CastingSkill?.ChangeSkillState();

    public void SkillAttackAnimEnd()
    {
        CastingSkill?.EndCast();
        if (IsReadyReuseTeleportSkill) ReuseTeleportSkill();
        else ChangeState(FindAttackTargetState.Instance);
        IsReadyReuseTeleportSkill = false;
    }

    public void CastSecondSkill() => skillController.CastCastingSecondSkill();

    public void FinishWheelWind() => SearchAgain();

    /// <summary>Deals the skill's damage to the target after a teleport.</summary>
    public void SkillDamageTarget()
    {
        if (attackTarget.OrNone() is not { } target || CastingSkill is not { } skill) return;
        var row = skill.SkillData;
        target.Damage(new DamageProperty
        {
            attacker = this,
            damageSource = DamageSource.Skill,
            damageAttackType = row.EDamageAttackType,
            damageDefenceType = row.EDamageDefenceType,
            power = row.Power,
            skillId = row.Id,
            hitEffectName = row.HitEffectName,
        });
        skill.ApplyStatusEffectTargets();
    }

    /// <summary>Fires the next projectile in the skill's fixed direction, or stops firing if the unit no longer has a skill.</summary>
    public void FireSkillProjectileFixedDirection()
    {
        if (CastingSkill is not { } skill)
        {
            Send(BattleMessageType.TIME_OUT_STADING_FIRE);
            return;
        }

        var shot = ProjectileFactory.Instance.CreateProjectileProperty(skill.SkillData, this);
        (shot.moveDir, shot.firePos) = (skill.FireDir, GetFirePos());
        ProjectileFactory.Instance.Create(shot);
    }
}
