/*
 * Declares a unit state that keeps every default of UnitState unchanged.
 */
namespace Karvex.Battle.AI.State;

public sealed class FreezingState : UnitState<FreezingState>
{
    private FreezingState() { }
}
