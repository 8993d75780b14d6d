/*
 * Declares a unit state that ignores messages and returns them unhandled.
 */
namespace Karvex.Battle.AI;

public sealed class MoveAvoidPositionState : UnitState<MoveAvoidPositionState>
{
    private MoveAvoidPositionState() { }
}
