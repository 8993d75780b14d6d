/*
 * Declares a unit state that leaves messages unhandled, as UnitState does.
 */
namespace Karvex.Battle.AI;

public sealed class FearState : UnitState<FearState>
{
    private FearState() { }
}
