/*
 * Declares a unit state that does nothing on entry, update or exit.
 */
namespace Karvex.Battle.AI.State;

public sealed class KnockbackJumpState : UnitState<KnockbackJumpState>
{
    private KnockbackJumpState() { }
}
