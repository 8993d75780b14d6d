/*
 * Cast looks for a cell, then Dash sends the caster there and LeavePhantom prepares the projectile
 * that stays behind. If no cell is found, only the status effects are applied.
 */
using System.Numerics;
using Karvex.Battle.AI;
using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle.Skills;

/// <summary>Makes the caster dash to the farthest cell from which it can attack an enemy. Its phantom, a projectile, follows later.</summary>
public sealed class SkillPhantomReturn(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (!Owner.IsValid()) return;
        ApplyStatusEffect();
        if (Board.GetDistanceAttackNode2(Owner, out _, BattleDistanceType.Farthest) is not { } cell) return;
        Dash(cell.pos);
        LeavePhantom();
    }

    private void Dash(Vector3 goal)
    {
        Owner.ChangeAnim(CodeHelper.GetDirection(Owner.GetPosition(), goal), SkillData.ChargeAnimName);
        Owner.SetSimpleMoveGoalPosition(goal, SkillData.ChargeSpeed);
        EnterState(PhantomReturnState.Instance);
        Owner.PlayVisualEffectPointFollow(SkillData.ChargeEffectName);
        // This class only sets the flag and doesn't clear it when the dash ends.
        Owner.IsForceImmune = true;
    }

    private void LeavePhantom()
    {
        var property = CreateProjectileProperty();
        property.firePos = Owner.GetFirePos();
        property.moveDir = property.projectileDir = Owner.AttackDir;
        var phantom = Launch(property);
        // The phantom is launched now to take its fire position and direction from this cast, but
        // stays disabled and without collision while the caster holds it.
        phantom.Enabled = false;
        phantom.SetEnableCollider(false);
        Owner.SetPhantomProjectile(phantom);
    }
}
