/*
 * Gives callers one entry point to the unit's skills and status effects, which are kept in two
 * controllers that the unit owns. Most calls pass straight through, with the unit added as caster
 * or target where the controller needs it. ResetStatus depends on the order of these calls: it
 * clears the skills if asked to, removes the status effects, applies those of the grade and then
 * opens the skills. The casting steps read CastingSkill, and do nothing or stop firing while it is
 * null.
 */
using Karvex.Battle.Skills;
using Karvex.Battle.StatusEffects;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Forwards calls to the unit's skills and status effects.</summary>
public sealed partial class BattlePlayer
{
    private readonly SkillController skillController = new();
    private readonly StatusEffectController statusEffectController = new();

    /// <summary>The skill that the unit's casting states use. Stays set after the cast.</summary>
    public Skill? CastingSkill => skillController.CastingSkill;

    /// <summary>Applies the effects with the unit itself as their caster.</summary>
    public void ApplyStatusEffect(List<int> statusEffectIds) => ApplyStatusEffect(this, 0, statusEffectIds);

    public void ApplyStatusEffect(BattlePlayer? caster, int skillId, List<int> statusEffectIds) =>
        statusEffectController.ApplyEffect(caster, this, skillId, statusEffectIds, 0, 1);

    public void ApplyStatusEffect(BattlePlayer? caster, int skillId, int statusEffectId, int level) =>
        statusEffectController.ApplyEffect(caster, this, skillId, statusEffectId, 0, level, 1);

    /// <summary>
    /// Hands over only the list. Unlike the other overloads, it names neither a caster nor this
    /// unit as the target.
    /// </summary>
    public void ApplyStatusEffect(List<ApplyStatusEffectInfo> infos) => statusEffectController.ApplyEffect(infos);

    /// <summary>Applies the effects to the units of this unit's team that stand within range.</summary>
    public void ApplyEffectRange(BattlePlayer? caster, int skillId, List<int> statusEffectIds, AttackRangeType rangeType, int range)
    {
        // The range is centred on a cell, not on the unit's exact position, which can lie between
        // two cells while it walks. Each unit found applies the effects to itself, and the caster
        // is passed on unchanged, so it can differ from the unit at the centre.
        foreach (var unit in BattleMapManager.Instance.GetNodeSameTeamPlayersInRange(GetLastSegmentNode(), TeamType, rangeType, range))
            unit.ApplyStatusEffect(caster, skillId, statusEffectIds);
    }

    public void RemoveStatusEffect(int skillId, List<int> statusEffectIds) => statusEffectController.RemoveEffect(skillId, statusEffectIds);

    public void RemoveStatusEffect(int skillId, int statusEffectId) => statusEffectController.RemoveEffect(skillId, statusEffectId);

    public void RemoveEffectType(StatusEffectType type) => statusEffectController.RemoveEffectType(type);

    public void RemoveAllStatusEffect() => statusEffectController.RemoveEffectAll();

    public void ReleaseDebuffs() => statusEffectController.ReleaseDebuffs();

    public bool HasAliveStatusEffect(StatusEffectType type) => statusEffectController.HasAliveStatusEffect(type);

    /// <summary>
    /// Returns null if no effect of this type is alive; ReuseTeleportSkill then skips the teleport
    /// and searches for a target.
    /// </summary>
    public StatusEffect? GetAliveStatusEffect(StatusEffectType type) => statusEffectController.GetAliveEffect(type);

    public float GetAliveEffectValue2TotalValue(StatusEffectType type, int skillId) =>
        statusEffectController.GetAliveEffectValue2TotalValue(type, skillId);

    /// <summary>
    /// Goes further than the stat rebuild, which removes the status effects but leaves the other
    /// visual effects playing.
    /// </summary>
    public void RemoveAllEffect()
    {
        RemoveAllStatusEffect();
        RemoveVisualEffectAll(isIncludeStatusEffect: true);
    }

    /// <summary>
    /// Runs several times in one rebuild: first with the skills of the table row at the grade's
    /// level, then once for each accessory skill at level 0. Without a skill reset, the same ids
    /// arrive again while their skills are still open.
    /// </summary>
    public void SetOpenSkill(List<int> skillIds, int level) => skillController.CreateSkill(this, skillIds, level);

    public void ClearSkill() => skillController.ClearSkills();

    public Skill? CastSkill(int skillId) => skillController.CastSkill(this, skillId);

    public List<Skill> GetSkills() => skillController.GetSkills();

    /// <summary>Casts the first skill that is ready, even if the unit is silenced.</summary>
    public Skill? ForceCastSkill() => skillController.TryCast(this);

    public void UpdateSkillIsPreviousUse(Skill? skill) => skillController.UpdateIsPreviousUse(skill);

    public void SetCastingSkill(Skill? skill) => skillController.SetCastingSkill(skill);

    public void CastStartSkill() => skillController.CastStartSkill();

    public void DisableUsedRoundSkill() => skillController.DisableUsedRoundSkill();
}
