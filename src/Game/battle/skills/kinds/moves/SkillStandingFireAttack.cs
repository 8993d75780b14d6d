using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Stands and fires one way for as long as its status effect lasts.</summary>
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
