using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Applies status effects to its targets.</summary>
public class SkillStatusEffect(ClientSkillData row) : Skill(row)
{
    public override void Cast()
    {
        base.Cast();
        Affect(GetMultiTargets());
    }

    protected virtual void Affect(List<BattlePlayer> targets) => ApplyStatusEffect(targets);
}
