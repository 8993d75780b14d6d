/*
 * Carries out a melee unit's normal attack, either through BattlePlayer.Damage or, while
 * MeleeRangeAttack is alive, through ProjectileFactory. Without a target, it does nothing.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Hits the target directly. With the status effect <c>MeleeRangeAttack</c>, fires a projectile instead.</summary>
public sealed class MeleeAttackBehaviour : IAttackBehaviour
{
    public void Damage(BattlePlayer attacker, BattlePlayer? target)
    {
        if (target == null) return;
        if (attacker.GetAliveStatusEffect(StatusEffectType.MeleeRangeAttack) is { } reach)
        {
            // The projectile starts at the target and not at the attacker, but its direction still
            // runs from the attacker to the target. The effect's row supplies the prefab name.
            ProjectileFactory.Instance.Create(new()
            {
                prefabName = reach.EffectData.EffectStringValue,
                moveDir = CodeHelper.GetDirection(attacker.GetFirePos(), target.GetPosition()),
                firePos = target.GetEffectPos(),
                owner = attacker,
                teamType = attacker.TeamType,
                followTarget = target,
                projectileTargetType = ProjectileTargetType.Enemy,
                isFollowTarget = true,
            });
            // Return here, so that the target doesn't also take the direct hit below.
            return;
        }

        target.Damage(new()
        {
            attacker = attacker,
            hitEffectName = attacker.GetHitEffectName(),
            hitSoundName = attacker.GetHitSoundName(),
        });
    }
}
