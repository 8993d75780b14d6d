using Engine;

namespace Karvex.Battle;

/// <summary>Applies the skill's status effects.</summary>
public partial class Skill
{
    /// <summary>Applies the skill's status effects to each target, and then the effects that are meant for the caster.</summary>
    public void ApplyStatusEffect() => ApplyStatusEffect(GetMultiTargets());

    protected void ApplyStatusEffect(List<BattlePlayer> targets)
    {
        foreach (var target in targets)
            if (target.IsValid()) target.ApplyStatusEffect(CreateStatusEffectInfos(target));
        if (Owner.Exists()) Owner.ApplyStatusEffect(Owner, SkillData.Id, SkillData.SelfStatusEffectList);
    }

    /// <summary>Applies the skill's status effects to each target as if the target had applied them itself.</summary>
    public void ApplyStatusEffectTargets()
    {
        // Iterate over a copy, because a status effect may trigger an event that changes the targets.
        foreach (var target in Targets.ToArray())
            if (target.IsValid()) target.ApplyStatusEffect(SkillData.StatusEffectList);
    }

    /// <summary>Applies the skill's status effects to the caster and the first target, as if each of them had applied the effects itself.</summary>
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
