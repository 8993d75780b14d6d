using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Applies status effects to its targets, and launches a projectile at the position of each target.</summary>
public sealed class SkillStatusEffectProjectile(ClientSkillData row) : SkillStatusEffect(row)
{
    /// <summary>
    /// Applies the status effects to the targets, and launches the projectiles at the same targets. They must not be selected again in between,
    /// because some skills select them at random.
    /// </summary>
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
