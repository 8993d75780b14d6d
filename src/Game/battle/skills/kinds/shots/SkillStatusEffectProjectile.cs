using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Applies its status effects and sends a projectile down on each target.</summary>
public sealed class SkillStatusEffectProjectile(ClientSkillData row) : SkillStatusEffect(row)
{
    /// <summary>Targets that are drawn by lot would be others at a second look.</summary>
    protected override void Affect(List<BattlePlayer> targets)
    {
        base.Affect(targets);
        foreach (var target in targets)
        {
            var property = CreateProjectileProperty();
            property.firePos = target.GetTargetPosition(SkillData.EProjectileTargetPositionType);
            property.damageTarget = target;
            Launch(property);
        }
    }
}
