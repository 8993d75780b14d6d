using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Damages one unit directly, without a projectile.</summary>
public class SkillNormalDamage(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        var target = GetSingleTarget();
        if (!target.IsValid()) return;
        ApplyStatusEffect();
        target.Damage(new()
        {
            attacker = Owner,
            damageSource = DamageSource.Skill,
            damageAttackType = SkillData.EDamageAttackType,
            damageDefenceType = SkillData.EDamageDefenceType,
            power = SkillData.Power,
            skillId = SkillData.Id,
            hitEffectName = SkillData.HitEffectName,
            hitSoundName = SkillData.HitSoundName,
            addFixedDamageRate = SkillData.AddFixedDamageRate,
            addPhysicalArmorPenetration = SkillData.AddPhysicalArmorPenetration,
            addMagicalArmorPenetration = SkillData.AddMagicalArmorPenetration,
        });
    }
}
