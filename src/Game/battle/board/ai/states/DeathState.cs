namespace Karvex.Battle.AI;

public sealed class DeathState : UnitState<DeathState>
{
    private DeathState() { }
}
