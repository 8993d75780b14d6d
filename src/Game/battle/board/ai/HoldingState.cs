namespace Karvex.Battle.AI;

/// <summary>A state that its unit cannot leave by itself: others control it, or its own momentum carries it. It says when it is over.</summary>
public abstract class HoldingState<T> : UnitState<T>, IHoldsUnit where T : class;

/// <summary>See <see cref="HoldingState{T}"/>.</summary>
public interface IHoldsUnit;
