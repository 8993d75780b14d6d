using Engine;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Teleports the caster to the free cell found by the check of the cast conditions, and attacks with the second animation.</summary>
public sealed class SkillTeleportAttack(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (TeleportNodeInfo == null || !Owner.Exists()) return;
        Owner.ApplyStatusEffect(SkillData.SelfStatusEffectList);
        Owner.Teleport(TeleportNodeInfo.pos);
        Owner.attackTarget = GetSingleTarget();
        EnterState(TeleportAttackState.Instance);
    }
}
