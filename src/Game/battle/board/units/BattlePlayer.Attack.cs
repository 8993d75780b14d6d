using Engine;
using Karvex.Battle.AI;
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>The unit's normal attacks. The attack animation loops, and each loop is one attack.</summary>
public sealed partial class BattlePlayer
{
    private string lastAttackAnim = "attack";

    public void PlayAttackAnim()
    {
        if (!attackTarget.Exists()) return;
        LastSegmentNode ??= Grid?.Nearest(Object.Position);
        if (LastSegmentNode == null) return;
        AttackDir = GetAttackDir();
        lastAttackAnim = HasAliveStatusEffect(StatusEffectType.WheelWind) ? "skill" : "attack";
        ChangeAnim(AttackDir, lastAttackAnim);
        StartHitFreeze();
    }

    /// <summary>Prepares the next attack, or casts a skill instead. Drops a target that can no longer be attacked.</summary>
    public void StartHitFreeze()
    {
        if (!attackTarget.IsValid() || attackTarget.IsStealth() || attackTarget.GetLastSegmentNode() is not { } goal)
        {
            Send(BattleMessageType.INVALID_ATTACK_TARGET);
            return;
        }

        if (!Board.CheckAttackTargetInAttackRange(this, LastSegmentNode, attackTarget))
        {
            Send(BattleMessageType.OUT_OF_ATTACK_RANGE);
            return;
        }

        var direction = CodeHelper.GetDirection(GetLastSegmentNodePosition(), goal.Position);
        if (direction != AttackDir)
        {
            AttackDir = direction;
            ChangeAnim(direction, lastAttackAnim);
        }

        if (TrySkillCast()) status.PostCastSkill();
    }

    /// <summary>Hits the target or fires a projectile at it. Called when the attack animation raises its event <c>HitFreeze</c>.</summary>
    public void AttackAnimHitFreeze()
    {
        if (attackTarget.OrNone() is not { } target) return;
        attackBehaviour?.Damage(this, target);
        if (skillController.IsUseMana && !IsDuplicatedCharacter) status.IncreaseMpAuto();
        if ((int)GetActualStatusValue(CharacterStatusType.AttackMp) is > 0 and var mp) ChangeMp(mp);
        if (statusEffectController.DiceExtraNormalAttack()) attackBehaviour?.Damage(this, target);
        onNormalAttack?.Invoke(target);
    }

    public void ChangeAttackState()
    {
        failAttackPositions.Clear();
        var state = GetCurrentState();
        // If the skill hasn't changed the unit's state, the unit attacks normally.
        if (!TrySkillCast() || GetCurrentState() == state) ChangeState(AttackTargetState.Instance);
    }

    /// <summary>Casts the first skill that is ready, unless the unit is silenced. A cast usually changes the unit's state.</summary>
    /// <returns>True if a skill has been cast.</returns>
    public bool TrySkillCast()
    {
        if (HasAliveStatusEffect(StatusEffectType.Silence) || skillController.TryCast(this) is not { } skill) return false;
        onUseSkill?.Invoke();
        if (TeamType != TeamType.Red && skill.SkillData.ECategory == 0) ShowSkillCast(skill.SkillData);
        return true;
    }

    private void ShowSkillCast(ClientSkillData skill)
    {
        onStartSkill?.Invoke(GetCharacterId(), TextManager.Instance.GetText(skill.NameKey), skill.Id);
        var isSynergy = false;
        foreach (var row in ClientDataStore.Instance.GetBattleSynergyAll())
        {
            if (!row.SkillIdList.Contains(skill.Id)) continue;
            isSynergy = true;
            PlayVisualEffectPointFollow(row.ActiveEffectName);
        }

        if (!isSynergy) PlaySkillCastCommmonEffect();
    }
}
