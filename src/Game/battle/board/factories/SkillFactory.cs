using Karvex.Battle;
using Karvex.Battle.Skills;
using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Global;

public sealed class SkillFactory
{
    /// <summary>None for an unknown skill. Level 0 keeps the values of the skill's own row.</summary>
    public Skill? CreateSkill(int skillId, int level)
    {
        if (ClientDataStore.Instance.GetSkillData(skillId) is not { } row) return null;
        var skill = Create(row);
        if (level <= 0) return skill;
        skill.SetSkillLevelData(ClientDataStore.Instance.GetSkillLevelData(skillId, level));
        skill.Level = level;
        return skill;
    }

    private static Skill Create(ClientSkillData row) => row.ESkillType switch
    {
        SkillType.StatusEffect => new SkillStatusEffect(row),
        SkillType.StatusEffectProjectile => new SkillStatusEffectProjectile(row),
        SkillType.ProjectileOwnerPosition => new SkillProjectileOwnerPosition(row),
        SkillType.ProjectileTargetPosition => new SkillProjectileTargetPosition(row),
        SkillType.ProjectileTargetMultiDirection => new SkillProjectileTargetMultiDirection(row),
        SkillType.ProjectileOwnerFollow => new SkillProjectileOwnerFollow(row),
        SkillType.ProjectileAheadPosition => new SkillProjectileAheadPosition(row),
        SkillType.RecoveryMp => new SkillRecoveryMp(row),
        SkillType.ProjectileTargetDirection => new SkillProjectileTargetDirection(row),
        SkillType.HealClosestAlly => new SkillHealClosestAlly(row),
        SkillType.TeleportTarget => new SkillTeleport(row),
        SkillType.TeleportTargetRear => new SkillTeleportRear(row),
        SkillType.NormalDamage => new SkillNormalDamage(row),
        SkillType.NormalDamageProjectile => new SkillNormalDamageProjectile(row),
        SkillType.WheelWind => new SkillWheelWind(row),
        SkillType.TeleportTargetAttack => new SkillTeleportAttack(row),
        SkillType.SummonCharacter => new SkillSummonCharacter(row),
        SkillType.ProjectileSpecificPosition => new SkillProjectileSpecificPosition(row),
        SkillType.DuplicateCharacter => new SkillDuplicateCharacter(row),
        SkillType.StandingFire => new SkillStandingFireAttack(row),
        SkillType.ChargePosition => new SkillChargePosition(row),
        SkillType.ChargePositionReturn => new SkillChargeReturnPosition(row),
        SkillType.ProjectileMoveTargetPosition => new SkillProjectileMoveTargetPosition(row),
        SkillType.TeleportNoEnemyAround => new SkillTeleportNoEnemyAround(row),
        SkillType.StandInPlaceDuration => new SkillStandInPlaceDuration(row),
        SkillType.ProjectileThreeBoomerang => new SkillProjectileThreeBoomerang(row),
        SkillType.ProjectileAttackDirection => new SkillProjectileAttackDirection(row),
        SkillType.PhantomReturn => new SkillPhantomReturn(row),
        _ => new Skill(row),
    };
}
