/*
 * Moves the caster if the board finds a suitable cell, and applies its own status effects in
 * either case.
 */
using Karvex.Battle.AI;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Teleports the caster to a cell without enemies around it.</summary>
public sealed class SkillTeleportNoEnemyAround(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.IsValid()) return;
        if (Board.GetTeleportNodeNoEnemyAround(Owner, SkillData.EffectRange) is { } cell) Owner.Teleport(cell.pos);
        // Without an animation, the caster looks for a target at once, even if it didn't teleport.
        if (SkillData.AnimationName.Length == 0) Owner.ChangeState(FindAttackTargetState.Instance);
        ApplyOwnStatusEffects();
    }
}
