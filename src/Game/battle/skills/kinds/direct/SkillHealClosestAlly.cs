using Engine;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Heals by a fixed amount. The target types in the table row decide which units are healed.</summary>
public sealed class SkillHealClosestAlly(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.Exists()) return;
        foreach (var target in GetSkillTargets()) target.IncreaseHPValue(Owner, (int)SkillData.EffectValue);
    }
}
