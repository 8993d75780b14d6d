/*
 * Declares a unit state that adds only a private constructor.
 */
namespace Karvex.Battle.AI;

public sealed class PhantomReturnState : UnitState<PhantomReturnState>
{
    private PhantomReturnState() { }
}
