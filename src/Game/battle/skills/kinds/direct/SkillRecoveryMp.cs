using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Gives MP, or takes it with a power below 0.</summary>
public sealed class SkillRecoveryMp(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        foreach (var target in GetSkillTargets()) target.ChangeMp((int)SkillData.Power);
    }
}
