/*
 * Turns a contact into status effects and damage. DamageProcess picks between the two from the
 * template's flags, HitWithStatusEffects handles the effect part, and CreateDamage builds the
 * damage from the current launch. The effect collections are filled by the two Add methods and
 * read at each hit. Fire doesn't empty them, so entries stay until ClearStatusEffectInfo is
 * called.
 */
using Karvex.Data.Client;

namespace Karvex.Battle.Projectiles;

/// <summary>Applies the damage and the status effects of a hit.</summary>
public partial class Projectile
{
    private readonly List<ProjectileStatusEffectInfo> statusEffectInfo = [];

    /// <summary>The status effects that the projectile applies to allies, by the id of the skill that causes them.</summary>
    private readonly Dictionary<int, List<int>> allyStatusEffectInfo = [];

    public void DamageProcess(BattlePlayer target, bool onlyApplyDamage)
    {
        // This flag takes precedence over the others: no damage is dealt, and the effects are
        // applied even if onlyApplyDamage is true.
        if (isOnlyApplyStatusEffect) HitWithStatusEffects(target);
        else if (isDamageProcess)
        {
            if (!onlyApplyDamage) HitWithStatusEffects(target);
            // Checked again because the effects applied just before may have changed the target's
            // state.
            if (target.IsValid()) target.Damage(CreateDamage());
        }
    }

    public void ApplyStatusEffect(BattlePlayer target)
    {
        foreach (var info in statusEffectInfo) target.ApplyStatusEffect(owner, info.skillId, info.statusEffectId, info.statusEffectLevel);
    }

    public void ApplyAllyStatusEffect(BattlePlayer target)
    {
        foreach (var (skillId, ids) in allyStatusEffectInfo) target.ApplyStatusEffect(owner, skillId, ids);
    }

    public void RemoveStatusEffect(BattlePlayer? target)
    {
        if (!target.IsValid()) return;
        // Matches by skill and effect id only; the level plays no part.
        foreach (var info in statusEffectInfo) target.RemoveStatusEffect(info.skillId, info.statusEffectId);
    }

    public void ClearStatusEffectInfo()
    {
        statusEffectInfo.Clear();
        allyStatusEffectInfo.Clear();
    }

    /// <summary>Adds the status effects that the skill's table row defines for its first or second projectile.</summary>
    public void AddStatusEffectInfo(ClientSkillData skillData, bool isSecondProjectile)
    {
        var ids = isSecondProjectile ? skillData.SecondProjectileStatusEffectList : skillData.ProjectileStatusEffectList;
        for (var i = 0; i < ids.Count; i++)
            // A missing level counts as 0.
            statusEffectInfo.Add(new(skillData.Id, ids[i], skillData.ProjectileStatusEffectLevelList.ElementAtOrDefault(i)));
    }

    /// <summary>
    /// A second call with the same skill id replaces the earlier list, whereas AddStatusEffectInfo
    /// appends. The list isn't copied, so later changes to it show up here.
    /// </summary>
    public void AddAllyStatusEffectInfo(int ownerSkillId, List<int> statusEffectIds) => allyStatusEffectInfo[ownerSkillId] = statusEffectIds;

    /// <summary>
    /// Built anew for each hit, so it carries the power left after earlier reductions, and a caller
    /// can adjust its own result.
    /// </summary>
    protected DamageProperty CreateDamage() => new()
    {
        attacker = owner,
        damageSource = property.damageSource,
        damageAttackType = property.damageAttackType,
        damageDefenceType = property.damageDefenceType,
        addFixedDamageRate = property.skillData.AddFixedDamageRate,
        addPhysicalArmorPenetration = property.skillData.AddPhysicalArmorPenetration,
        addMagicalArmorPenetration = property.skillData.AddMagicalArmorPenetration,
        hitSoundName = hitSoundName,
        power = property.power,
        projectileSkillType = projectileSkillType,
        skillId = property.skillData.Id,
        isForceCritical = property.isForceCritical,
        additionalCriticalDamageRate = property.additionalCriticalDamageRate,
    };

    private void HitWithStatusEffects(BattlePlayer target)
    {
        if (!target.IsValid()) return;
        target.PlayVisualEffectPointFollow(hitEffectName);
        ApplyStatusEffect(target);
    }
}
