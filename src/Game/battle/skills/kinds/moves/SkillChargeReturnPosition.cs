/*
 * Reuses the base class's charge with a different state, and stores the caster's position during
 * StartCast as the goal of the way back.
 */
using Karvex.Battle.AI;
using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Makes the caster charge forward and come back.</summary>
public sealed class SkillChargeReturnPosition(ClientSkillData row) : SkillChargePosition(row)
{
    protected override State<BattlePlayer> ChargeState => ChargePositionReturnState.Instance;

    public override void StartCast()
    {
        base.StartCast();
        Owner.SetSimpleMoveReturnGoalPosition(Owner.GetPosition());
    }

    /// <summary>
    /// The base class already applies the status effects in StartCast, so they are applied a second
    /// time here.
    /// </summary>
    public override void EndCast() => ApplyStatusEffect();
}
