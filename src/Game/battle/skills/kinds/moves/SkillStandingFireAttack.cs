using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Makes the caster stand and fire in one direction until the status effect of the skill ends.</summary>
public sealed class SkillStandingFireAttack(ClientSkillData row) : Skill(row)
{
    public override void StartCast()
    {
        Cast();
        var target = GetSingleTarget();
        if (!target.IsValid()) return;
        FireDir = GetTargetDirection(target);
        Owner.ApplyStatusEffect(SkillData.StatusEffectList);
    }
}
