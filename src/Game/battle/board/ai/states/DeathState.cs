namespace Karvex.Battle.AI;

/// <summary>The end: no unit leaves it.</summary>
public sealed class DeathState : UnitState<DeathState>
{
    private DeathState() { }
}
