/*
 * Declares a unit state that relies entirely on UnitState's empty methods.
 */
namespace Karvex.Battle.AI;

public sealed class FindAttackTargetState : UnitState<FindAttackTargetState>
{
    private FindAttackTargetState() { }
}
