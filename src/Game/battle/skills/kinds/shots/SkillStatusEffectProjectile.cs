using Karvex.Data.Client;

namespace Karvex.Battle.Skills;

/// <summary>Applies status effects to its targets, and creates a projectile at the place where each target stands.</summary>
public sealed class SkillStatusEffectProjectile(ClientSkillData row) : SkillStatusEffect(row)
{
    /// <summary>Applies the status effects to the targets and creates a projectile at each of them.</summary>
    protected override void Affect(List<BattlePlayer> targets)
    {
        base.Affect(targets);
        // Don't select the targets again, because a random selection would find other units.
        foreach (var target in targets)
        {
            var property = CreateProjectileProperty();
            property.firePos = target.GetTargetPosition(SkillData.EProjectileTargetPositionType);
            property.damageTarget = target;
            Launch(property);
        }
    }
}
