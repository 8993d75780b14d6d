using Engine;
using Karvex.Battle.AI.State;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>
/// Teleports the caster to the free cell that was found when the cast conditions were last checked. The caster then attacks with the skill's
/// second animation.
/// </summary>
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
