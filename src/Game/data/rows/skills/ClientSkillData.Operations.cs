namespace Karvex.Data.Client;

/// <summary>Copies a skill for its caster, and changes values of the copy.</summary>
public sealed partial class ClientSkillData
{
    private List<SkillCastConditionInfo> conditions = [];

    /// <summary>Returns a deep copy of this table row.</summary>
    public ClientSkillData Copy()
    {
        var copy = (ClientSkillData)MemberwiseClone();
        copy.StatusEffectList = [.. StatusEffectList];
        copy.StatusEffectLevelList = [.. StatusEffectLevelList];
        copy.SelfStatusEffectList = [.. SelfStatusEffectList];
        copy.ProjectileStatusEffectList = [.. ProjectileStatusEffectList];
        copy.SecondProjectileStatusEffectList = [.. SecondProjectileStatusEffectList];
        copy.ProjectileStatusEffectLevelList = [.. ProjectileStatusEffectLevelList];
        copy.ProjectileAllyStatusEffectList = [.. ProjectileAllyStatusEffectList];
        copy.ESkillTargetTypes = [.. ESkillTargetTypes];
        copy.conditions = [.. GetSkillCastConditions()];
        return copy;
    }

    public SkillType GetSkillType() => ESkillType;

    public void SetSkillType(SkillType skillType) => ESkillType = skillType;

    public AttackRangeType GetEffectRangeType() => EEffectRangeType;

    public List<int> GetStatusEffectIds() => StatusEffectList;

    public void SetStatusEffectIds(List<int> statusEffectIds) => StatusEffectList = statusEffectIds;

    public List<int> GetSelfStatusEffectIds() => SelfStatusEffectList;

    public void SetSelfStatusEffectIds(List<int> statusEffectIds) => SelfStatusEffectList = statusEffectIds;

    public void SetAllyStatusEffectIds(List<int> statusEffectIds) => ProjectileAllyStatusEffectList = statusEffectIds;

    public List<SkillCastConditionInfo> GetSkillCastConditions()
    {
        if (conditions.Count == 0) ResetSkillCastConditions();
        return conditions;
    }

    /// <summary>Appends the two conditions of this row to the list of conditions.</summary>
    public void ResetSkillCastConditions()
    {
        conditions.Add(new(ESkillCastCondition1, SkillCastConditionValue1));
        conditions.Add(new(ESkillCastCondition2, SkillCastConditionValue2));
    }

    /// <summary>Changes the first condition of the row, but not the list of conditions.</summary>
    public void ChangeSkillCastCondition1(SkillCastCondition condition) => ESkillCastCondition1 = condition;

    /// <inheritdoc cref="ChangeSkillCastCondition1"/>
    public void ChangeSkillCastConditionValue1(string value) => SkillCastConditionValue1 = value;
}
