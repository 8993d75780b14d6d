using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Creates a projectile at the place where the target stands. Cast automatically after each cooldown.</summary>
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
