/*
 * Declares a unit state that overrides none of the inherited methods.
 */
namespace Karvex.Battle.AI.State;

public sealed class KnockBackState : UnitState<KnockBackState>
{
    private KnockBackState() { }
}
