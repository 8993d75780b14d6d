using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Creates a duplicate of one unit, with a fraction of its stats.</summary>
public sealed class SkillDuplicateCharacter(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        if (GetSingleTarget() is { } target)
            Board.DuplicateCharacter(target, SkillData.Power)?.PlayVisualEffectPointFollow(SkillData.EffectName);
    }
}
