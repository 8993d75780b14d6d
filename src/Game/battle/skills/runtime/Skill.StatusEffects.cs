using Engine;

namespace Karvex.Battle;

/// <summary>Status effects that it hands out.</summary>
public partial class Skill
{
    /// <summary>The row's effects to every target, then those for the caster.</summary>
    public void ApplyStatusEffect() => ApplyStatusEffect(GetMultiTargets());

    protected void ApplyStatusEffect(List<BattlePlayer> targets)
    {
        foreach (var target in targets)
            if (target.IsValid()) target.ApplyStatusEffect(CreateStatusEffectInfos(target));
        if (Owner.Exists()) Owner.ApplyStatusEffect(Owner, SkillData.Id, SkillData.SelfStatusEffectList);
    }

    /// <summary>Each target applies the effects to itself.</summary>
    public void ApplyStatusEffectTargets()
    {
        // An effect may set off an event that changes the targets.
        foreach (var target in Targets.ToArray())
            if (target.IsValid()) target.ApplyStatusEffect(SkillData.StatusEffectList);
    }

    /// <summary>Caster and target each apply theirs to themselves.</summary>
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
