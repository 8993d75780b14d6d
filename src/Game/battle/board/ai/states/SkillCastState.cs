/*
 * Declares a unit state whose behaviour is entirely inherited from UnitState.
 */
namespace Karvex.Battle.AI;

public sealed class SkillCastState : UnitState<SkillCastState>
{
    private SkillCastState() { }
}
