/*
 * Carries out a ranged unit's normal attack by building a projectile property and passing it to
 * ProjectileFactory. TakeSpecialProjectile decides whether this shot is the critical one, using a
 * counter kept on the attacker, so it must run just once for each shot.
 */
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Script.Karvex.Battle;

/// <summary>Fires a projectile at the target. The effect <c>CrossbowSkillAttack</c> makes every n-th projectile a critical hit.</summary>
public sealed class RangeAttackBehaviour : IAttackBehaviour
{
    public void Damage(BattlePlayer attacker, BattlePlayer? target)
    {
        if (target == null) return;
        var shot = new ProjectileProperty
        {
            prefabName = attacker.GetNormalAttackProjectileName(),
            moveDir = CodeHelper.GetDirection(attacker.GetFirePos(), target.GetEffectPos()),
            firePos = attacker.GetFirePos(),
            owner = attacker,
            teamType = attacker.TeamType,
            followTarget = target,
            projectileTargetType = ProjectileTargetType.Enemy,
            isFollowTarget = true,
        };
        if (TakeSpecialProjectile(attacker) is not { } special)
        {
            ProjectileFactory.Instance.Create(shot);
            return;
        }

        shot.prefabName = special.EffectStringValue;
        shot.isForceCritical = true;
        shot.additionalCriticalDamageRate = special.EffectValue2;
        // This is a new row for this shot alone, so no shared table row is changed.
        shot.skillData = new() { AddPhysicalArmorPenetration = special.EffectValue4 };
        // Set this after Create, because Create itself writes the flag for boomerangs. A value of
        // 1 lets the projectile survive its hits.
        ProjectileFactory.Instance.Create(shot).isDestroyCollide = special.EffectValue3 != 1;
    }

    /// <summary>
    /// Counts the fired projectile. Returns the table row of <c>CrossbowSkillAttack</c> if this projectile is a critical one, otherwise
    /// null.
    /// </summary>
    private static ClientStatusEffectData? TakeSpecialProjectile(BattlePlayer attacker)
    {
        if (attacker.GetAliveStatusEffect(StatusEffectType.CrossbowSkillAttack)?.EffectData is not { } row) return null;
        var needed = (int)row.EffectValue;
        // The count is raised before the comparison, so the shot that reaches the number is itself
        // critical. If 3 are needed, a count of 2 gives null and 3 gives the row.
        attacker.IncreaseCrossbowSkillAttackCount(needed);
        if (attacker.CrossbowSkillAttackCount < needed) return null;
        attacker.ResetCrossbowSkillAttackCount(needed);
        attacker.PlaySkillCastCommmonEffect();
        return row;
    }
}
