/*
 * Declares a unit state without its own steps or message reactions.
 */
namespace Karvex.Battle.AI;

public sealed class FindAvoidOtherPlayerState : UnitState<FindAvoidOtherPlayerState>
{
    private FindAvoidOtherPlayerState() { }
}
