using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Applies its status effects and sends a projectile down on each target.</summary>
public sealed class SkillStatusEffectProjectile(ClientSkillData row) : SkillStatusEffect(row)
{
    public override void Cast()
    {
        base.Cast();
        foreach (var target in GetMultiTargets())
        {
            var property = CreateProjectileProperty();
            property.firePos = target.GetTargetPosition(SkillData.EProjectileTargetPositionType);
            property.damageTarget = target;
            Launch(property);
        }
    }
}
