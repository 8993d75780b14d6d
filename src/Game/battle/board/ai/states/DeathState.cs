namespace Karvex.Battle.AI;

/// <summary>The state of a dead unit. No unit leaves it.</summary>
public sealed class DeathState : UnitState<DeathState>
{
    private DeathState() { }
}
