namespace Karvex.Battle.AI;

/// <summary>The final state of a dead unit.</summary>
public sealed class DeathState : UnitState<DeathState>
{
    private DeathState() { }
}
