/*
 * Declares a unit state that leaves all UnitState hooks empty.
 */
namespace Karvex.Battle.AI.State;

public sealed class SkillStandInPlaceDurationState : UnitState<SkillStandInPlaceDurationState>
{
    private SkillStandInPlaceDurationState() { }
}
