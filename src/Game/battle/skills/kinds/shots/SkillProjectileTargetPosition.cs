using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Launches a projectile at the position of its target. Casts itself whenever it has cooled down.</summary>
public sealed class SkillProjectileTargetPosition(ClientSkillData row) : SkillAutoTimer(row)
{
    public override void Cast()
    {
        base.Cast();
        var target = GetSingleTarget();
        if (!target.IsValid()) return;
        var property = CreateProjectileProperty();
        property.firePos = target.GetTargetPosition(SkillData.EProjectileTargetPositionType);
        Launch(property);
    }
}
