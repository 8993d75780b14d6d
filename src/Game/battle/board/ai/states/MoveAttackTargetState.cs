/*
 * Declares a unit state with only the default, empty UnitState behaviour.
 */
namespace Karvex.Battle.AI;

public sealed class MoveAttackTargetState : UnitState<MoveAttackTargetState>
{
    private MoveAttackTargetState() { }
}
