/*
 * Declares a unit state that has no actions of its own.
 */
namespace Karvex.Battle.AI.State;

public sealed class SkillCastingAnimState : UnitState<SkillCastingAnimState>
{
    private SkillCastingAnimState() { }
}
