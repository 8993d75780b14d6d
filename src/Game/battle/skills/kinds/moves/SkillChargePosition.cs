using System.Numerics;
using Karvex.Battle.AI;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Makes the caster charge a few cells forward. A projectile moves with the caster and hits the units on the way.</summary>
public class SkillChargePosition(ClientSkillData row) : Skill(row)
{
    protected virtual State<BattlePlayer> ChargeState => ChargePositionState.Instance;

    public override void StartCast()
    {
        base.StartCast();
        ApplyStatusEffect();
    }

    public override void Cast()
    {
        base.Cast();
        var direction = Owner.GetAttackDir();
        var property = CreateProjectileProperty();
        property.projectileDir = direction;
        var projectile = Launch(property);
        Attach(projectile, Owner.effectPointFollower.Object, Vector3.Zero);
        AddAttachedProjectile(projectile);
        Owner.ChangeAnim(direction, SkillData.ChargeAnimName);
        Owner.SetSimpleMoveGoalPosition(Owner.GetChargePosition(direction, SkillData.ChargeNodeCount), SkillData.ChargeSpeed);
        EnterState(ChargeState);
    }
}
