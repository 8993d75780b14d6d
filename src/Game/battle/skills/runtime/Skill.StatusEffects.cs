using Engine;

namespace Karvex.Battle;

/// <summary>The status effects that a skill applies.</summary>
public partial class Skill
{
    /// <summary>Applies the status effects for the targets to every target, and then the status effects for the caster.</summary>
    public void ApplyStatusEffect() => ApplyStatusEffect(GetMultiTargets());

    protected void ApplyStatusEffect(List<BattlePlayer> targets)
    {
        foreach (var target in targets)
            if (target.IsValid()) target.ApplyStatusEffect(CreateStatusEffectInfos(target));
        if (Owner.Exists()) Owner.ApplyStatusEffect(Owner, SkillData.Id, SkillData.SelfStatusEffectList);
    }

    /// <summary>Applies the status effects to every target. Each target counts as the caster of its own effects.</summary>
    public void ApplyStatusEffectTargets()
    {
        // Iterate over a copy, because a status effect may trigger an event that changes the targets.
        foreach (var target in Targets.ToArray())
            if (target.IsValid()) target.ApplyStatusEffect(SkillData.StatusEffectList);
    }

    /// <summary>Applies the status effects for the caster and for the first target. Each unit counts as the caster of its effects.</summary>
    protected void ApplyOwnStatusEffects()
    {
        Owner.ApplyStatusEffect(SkillData.SelfStatusEffectList);
        GetSingleTarget()?.ApplyStatusEffect(SkillData.StatusEffectList);
    }

    private List<ApplyStatusEffectInfo> CreateStatusEffectInfos(BattlePlayer target)
    {
        var (ids, levels) = (SkillData.StatusEffectList, SkillData.StatusEffectLevelList);
        var infos = new List<ApplyStatusEffectInfo>(ids.Count);
        for (var i = 0; i < ids.Count; i++)
        {
            infos.Add(new()
            {
                caster = Owner,
                owner = target,
                ownerSkillId = SkillData.Id,
                statusEffectId = ids[i],
                statusEffectLevel = i < levels.Count ? levels[i] : 0,
            });
        }

        return infos;
    }
}
