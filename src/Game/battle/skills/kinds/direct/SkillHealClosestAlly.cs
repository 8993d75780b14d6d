using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Heals a fixed amount. Who is healed is up to the target types of the row.</summary>
public sealed class SkillHealClosestAlly(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.Exists()) return;
        foreach (var target in GetSkillTargets()) target.IncreaseHPValue(Owner, (int)SkillData.EffectValue);
    }
}
