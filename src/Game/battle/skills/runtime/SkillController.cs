namespace Karvex.Battle.Skills;

/// <summary>The skills of one unit.</summary>
public sealed class SkillController
{
    private readonly List<Skill> skills = [];

    /// <summary>The skill whose animation the unit plays, also after it has ended.</summary>
    public Skill? CastingSkill { get; private set; }

    /// <summary>Some skill of the unit is cast with MP.</summary>
    public bool IsUseMana { get; private set; }

    public void CreateSkill(BattlePlayer owner, List<int> skillIds, int skillLevel) => throw new NotImplementedException();

    /// <summary>In order of creation, which is also their priority.</summary>
    public List<Skill> GetSkills() => skills;

    public Skill? GetSkill(int skillId) => skills.Find(skill => skill.GetSkillId() == skillId);

    public void Update() => throw new NotImplementedException();

    public Skill? GetReadySkill() => skills.Find(skill => skill.IsReady());

    public Skill? TryCast(BattlePlayer owner) => throw new NotImplementedException();

    public Skill? CastSkill(BattlePlayer owner, Skill? skill) => throw new NotImplementedException();

    public Skill? CastSkill(BattlePlayer owner, int skillId) => throw new NotImplementedException();

    public void ForceStartSkill(BattlePlayer owner, BattlePlayer target, int skillId) => throw new NotImplementedException();

    public void CastCastingSecondSkill() => throw new NotImplementedException();

    public void UpdateIsPreviousUse(Skill? skill) => throw new NotImplementedException();

    public void ClearSkills() => throw new NotImplementedException();

    public void CastStartSkill() => throw new NotImplementedException();

    public void DisableUsedRoundSkill() => throw new NotImplementedException();

    public void EnableCastOnceSkills(bool enabled) => throw new NotImplementedException();

    public void SetCastingSkill(Skill? skill) => CastingSkill = skill;
}
