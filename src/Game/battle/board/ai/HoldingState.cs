namespace Karvex.Battle.AI;

/// <summary>
/// A state in which a unit has no control over its actions, for example because it is stunned, pushed back or charging. Only the state
/// itself decides when it is over.
/// </summary>
public abstract class HoldingState<T> : UnitState<T>, IHoldsUnit where T : class;

/// <summary>Marks all states that derive from <see cref="HoldingState{T}"/>, so that code can test for them without the type argument.</summary>
public interface IHoldsUnit;
