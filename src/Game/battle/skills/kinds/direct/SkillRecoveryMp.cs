using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Gives MP to its targets, or takes MP from them if its power is negative.</summary>
public sealed class SkillRecoveryMp(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        foreach (var target in GetSkillTargets()) target.ChangeMp((int)SkillData.Power);
    }
}
