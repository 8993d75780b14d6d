using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Battle.Skills;

/// <summary>The skills of one unit.</summary>
public sealed class SkillController
{
    private readonly List<Skill> skills = [];
    private readonly SkillFactory skillFactory = new();
    private Skill? secondSkill;

    /// <summary>The skill that the unit's states for casting refer to. Stays set after the cast.</summary>
    public Skill? CastingSkill { get; private set; }

    /// <summary>Whether the unit has a skill that is cast with MP. Stays true if that skill is removed.</summary>
    public bool IsUseMana { get; private set; }

    /// <summary>Adds the skills that the unit doesn't have yet.</summary>
    public void CreateSkill(BattlePlayer owner, List<int> skillIds, int skillLevel)
    {
        foreach (var id in skillIds)
        {
            if (GetSkill(id) != null || skillFactory.CreateSkill(id, skillLevel) is not { } skill) continue;
            skill.SetOwner(owner);
            skill.Start();
            skill.SkillData.Power += owner.GetEnhanceSkillPower(id);
            skills.Add(skill);
            IsUseMana |= skill.SkillData.ECastReadyType == SkillCastReadyType.Mp;
        }
    }

    /// <summary>Returns the skills in order of creation, which is also their priority.</summary>
    public List<Skill> GetSkills() => skills;

    public Skill? GetSkill(int skillId)
    {
        foreach (var skill in skills)
            if (skill.GetSkillId() == skillId) return skill;
        return null;
    }

    public void Update()
    {
        // Use a for loop, so that a cast can safely change this list.
        for (var i = 0; i < skills.Count; i++) skills[i].Update();
    }

    public Skill? GetReadySkill()
    {
        foreach (var skill in skills)
            if (skill.IsReady()) return skill;
        return null;
    }

    public Skill? TryCast(BattlePlayer owner) => CastSkill(owner, GetReadySkill());

    public Skill? CastSkill(BattlePlayer owner, int skillId) => CastSkill(owner, GetSkill(skillId));

    public Skill? CastSkill(BattlePlayer owner, Skill? skill)
    {
        if (skill == null) return null;
        CastingSkill = skill;
        if (skill.SkillData.ECastReadyType == SkillCastReadyType.Mp) owner.ResetMp();
        skill.StartCast();
        UpdateIsPreviousUse(skill);
        return skill;
    }

    public void ForceStartSkill(BattlePlayer owner, BattlePlayer target, int skillId)
    {
        if (GetSkill(skillId) is not { } skill) return;
        skill.AddTarget(target);
        CastSkill(owner, skill);
    }

    /// <summary>Casts the skill that follows the current one, and passes on the current targets.</summary>
    public void CastCastingSecondSkill()
    {
        if (CastingSkill is not { SkillData.SecondSkillId: not 0 } first) return;
        if (skillFactory.CreateSkill(first.SkillData.SecondSkillId, 0) is not { } second) return;
        secondSkill?.ResetAction();
        secondSkill = second;
        second.AddTargets(first.Targets);
        second.SetOwner(first.Owner);
        CastingSkill = second;
        second.StartCast();
    }

    /// <summary>Unlocks the skills that can be cast next, so that a unit with several automatic skills alternates between them.</summary>
    public void UpdateIsPreviousUse(Skill? skill)
    {
        if (skill == null) return;
        if (skills.Count(IsRotating) < 2)
        {
            skill.IsPreviousUse = false;
            return;
        }

        // Unlock only automatic skills. Other skills stay locked after a cast, because they would otherwise replace the automatic ones.
        foreach (var other in skills)
            if (other != skill && IsRotating(other)) other.IsPreviousUse = false;
    }

    public void ClearSkills()
    {
        secondSkill?.ResetAction();
        secondSkill = null;
        foreach (var skill in skills) skill.ResetAction();
        skills.Clear();
    }

    public void CastStartSkill()
    {
        for (var i = 0; i < skills.Count; i++) skills[i].CastStartSkill();
    }

    public void DisableUsedRoundSkill()
    {
        foreach (var skill in skills) skill.DisableUsedRound();
    }

    public void EnableCastOnceSkills(bool enabled)
    {
        foreach (var skill in skills)
            if (skill.SkillData.CastStageOnce == 1) skill.ForceEnable(enabled);
    }

    public void SetCastingSkill(Skill? skill) => CastingSkill = skill;

    private static bool IsRotating(Skill skill) =>
        skill.Enabled && skill.SkillData is { ECategory: SkillCategory.Active, IsAutoUseSkill: 1, CastStageOnce: 0 };
}
