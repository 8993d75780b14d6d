namespace Karvex.Battle.AI;

public sealed class IdleState : UnitState<IdleState>
{
    private IdleState() { }
}
