/*
 * Declares a unit state that takes no action and handles no message.
 */
namespace Karvex.Battle.AI.State;

public sealed class StunState : UnitState<StunState>
{
    private StunState() { }
}
