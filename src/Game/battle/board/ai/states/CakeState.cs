/*
 * Declares a unit state that inherits empty handlers and overrides none.
 */
namespace Karvex.Battle.AI.State;

public sealed class CakeState : UnitState<CakeState>
{
    private CakeState() { }
}
