/*
 * Declares a unit state that inherits its hooks without changing them.
 */
namespace Karvex.Battle.AI.State;

public sealed class SkillStandingFireAttackState : UnitState<SkillStandingFireAttackState>
{
    private SkillStandingFireAttackState() { }
}
