/*
 * Declares a unit state that uses UnitState's do-nothing methods as they are.
 */
namespace Karvex.Battle.AI.State;

public sealed class TeleportAttackState : UnitState<TeleportAttackState>
{
    private TeleportAttackState() { }
}
