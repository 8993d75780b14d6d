using Karvex.Battle.Skills;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Handed on to its skills and status effects.</summary>
public sealed partial class BattlePlayer
{
    private readonly SkillController skillController = new();

    public void ApplyStatusEffect(List<int> statusEffectIds) => throw new NotImplementedException();

    public void ApplyStatusEffect(BattlePlayer? caster, int skillId, List<int> statusEffectIds) => throw new NotImplementedException();

    public void ApplyStatusEffect(BattlePlayer? caster, int skillId, int statusEffectId, int level) => throw new NotImplementedException();

    public void ApplyEffectRange(BattlePlayer? caster, int skillId, List<int> statusEffectIds, AttackRangeType rangeType, int range) => throw new NotImplementedException();

    public void RemoveStatusEffect(int skillId, List<int> statusEffectIds) => throw new NotImplementedException();

    public void RemoveStatusEffect(int skillId, int statusEffectId) => throw new NotImplementedException();

    public void RemoveEffectType(StatusEffectType type) => throw new NotImplementedException();

    public void RemoveAllStatusEffect() => throw new NotImplementedException();

    public void ReleaseDebuffs() => throw new NotImplementedException();

    public bool HasAliveStatusEffect(StatusEffectType type) => throw new NotImplementedException();

    public float GetAliveEffectValue2TotalValue(StatusEffectType type, int skillId) => throw new NotImplementedException();

    public void RemoveAllEffect() => throw new NotImplementedException();

    public void SetOpenSkill(List<int> skillIds, int level) => throw new NotImplementedException();

    public void ClearSkill() => throw new NotImplementedException();

    public void CastSkill(int skillId) => throw new NotImplementedException();

    public List<Skill> GetSkills() => skillController.GetSkills();

    /// <summary>Casts whatever is ready, at once.</summary>
    public Skill? ForceCastSkill() => throw new NotImplementedException();

    public void UpdateSkillIsPreviousUse(Skill? skill) => skillController.UpdateIsPreviousUse(skill);

    public void SetCastingSkill(Skill? skill) => skillController.SetCastingSkill(skill);

    public void CastStartSkill() => throw new NotImplementedException();

    public void DisableUsedRoundSkill() => throw new NotImplementedException();
}
