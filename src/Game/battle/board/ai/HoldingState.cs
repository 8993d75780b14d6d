namespace Karvex.Battle.AI;

/// <summary>
/// A state in which a unit can't decide anything, for example because it is stunned, pushed back or charging. Only the state itself decides when
/// it is over.
/// </summary>
public abstract class HoldingState<T> : UnitState<T>, IHoldsUnit where T : class;

/// <summary>See <see cref="HoldingState{T}"/>.</summary>
public interface IHoldsUnit;
