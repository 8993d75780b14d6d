namespace Karvex.Battle.AI.State;

public sealed class GlobalState : UnitState<GlobalState>
{
    private GlobalState() { }
}
