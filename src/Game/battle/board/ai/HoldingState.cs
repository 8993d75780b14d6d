namespace Karvex.Battle.AI;

/// <summary>A state in which a unit can't choose its actions, such as a stun. <see cref="BattlePlayer.SearchAgain"/> doesn't interrupt it.</summary>
public abstract class HoldingState<T> : UnitState<T>, IHoldsUnit where T : class;

/// <summary>Marks all states that derive from <see cref="HoldingState{T}"/>, so that code can test for them without the type argument.</summary>
public interface IHoldsUnit;
