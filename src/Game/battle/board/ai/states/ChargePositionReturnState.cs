/*
 * Declares a unit state whose entering, updating and leaving do nothing.
 */
namespace Karvex.Battle.AI;

public sealed class ChargePositionReturnState : UnitState<ChargePositionReturnState>
{
    private ChargePositionReturnState() { }
}
