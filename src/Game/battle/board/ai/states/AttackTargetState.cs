/*
 * Declares a unit state with no behaviour beyond the empty UnitState methods.
 */
namespace Karvex.Battle.AI;

public sealed class AttackTargetState : UnitState<AttackTargetState>
{
    private AttackTargetState() { }
}
