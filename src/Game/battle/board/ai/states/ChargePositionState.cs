/*
 * Declares a unit state that adds no reactions to the inherited ones.
 */
namespace Karvex.Battle.AI;

public sealed class ChargePositionState : UnitState<ChargePositionState>
{
    private ChargePositionState() { }
}
