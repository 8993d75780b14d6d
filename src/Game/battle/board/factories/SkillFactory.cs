/*
 * Creates the skill object that matches a skill's table row. CreateSkill looks up the row, Create
 * picks the constructor for the row's ESkillType from a static table, and a positive level then
 * adds the level data. The two kinds of failure differ: an unknown id gives null, but a known id
 * whose type isn't in the table throws. Knows reads the same table, so callers can check a type
 * beforehand.
 */
using Karvex.Battle;
using Karvex.Battle.Skills;
using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Global;

/// <summary>
/// Holds no state of its own. The table is static, so all instances create the same classes.
/// </summary>
public sealed class SkillFactory
{
    /// <summary>
    /// To support a new skill type, add an entry here; Knows and Create then both accept it. Each
    /// entry is a function and not a finished skill, so every call gives a new object. A key that
    /// is listed twice raises no error: the later entry silently replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<SkillType, Func<ClientSkillData, Skill>> kinds = new()
    {
        [SkillType.StatusEffect] = static row => new SkillStatusEffect(row),
        [SkillType.StatusEffectProjectile] = static row => new SkillStatusEffectProjectile(row),
        [SkillType.ProjectileOwnerPosition] = static row => new SkillProjectileOwnerPosition(row),
        [SkillType.ProjectileTargetPosition] = static row => new SkillProjectileTargetPosition(row),
        [SkillType.ProjectileTargetMultiDirection] = static row => new SkillProjectileTargetMultiDirection(row),
        [SkillType.ProjectileOwnerFollow] = static row => new SkillProjectileOwnerFollow(row),
        [SkillType.ProjectileAheadPosition] = static row => new SkillProjectileAheadPosition(row),
        [SkillType.RecoveryMp] = static row => new SkillRecoveryMp(row),
        [SkillType.ProjectileTargetDirection] = static row => new SkillProjectileTargetDirection(row),
        [SkillType.HealClosestAlly] = static row => new SkillHealClosestAlly(row),
        [SkillType.TeleportTarget] = static row => new SkillTeleport(row),
        [SkillType.TeleportTargetRear] = static row => new SkillTeleportRear(row),
        [SkillType.NormalDamage] = static row => new SkillNormalDamage(row),
        [SkillType.NormalDamageProjectile] = static row => new SkillNormalDamageProjectile(row),
        [SkillType.WheelWind] = static row => new SkillWheelWind(row),
        [SkillType.TeleportTargetAttack] = static row => new SkillTeleportAttack(row),
        [SkillType.SummonCharacter] = static row => new SkillSummonCharacter(row),
        [SkillType.ProjectileSpecificPosition] = static row => new SkillProjectileSpecificPosition(row),
        [SkillType.DuplicateCharacter] = static row => new SkillDuplicateCharacter(row),
        [SkillType.StandingFire] = static row => new SkillStandingFireAttack(row),
        [SkillType.ChargePosition] = static row => new SkillChargePosition(row),
        [SkillType.ChargePositionReturn] = static row => new SkillChargeReturnPosition(row),
        [SkillType.ProjectileMoveTargetPosition] = static row => new SkillProjectileMoveTargetPosition(row),
        [SkillType.TeleportNoEnemyAround] = static row => new SkillTeleportNoEnemyAround(row),
        [SkillType.StandInPlaceDuration] = static row => new SkillStandInPlaceDuration(row),
        [SkillType.ProjectileThreeBoomerang] = static row => new SkillProjectileThreeBoomerang(row),
        [SkillType.ProjectileAttackDirection] = static row => new SkillProjectileAttackDirection(row),
        [SkillType.PhantomReturn] = static row => new SkillPhantomReturn(row),

        // These skills don't affect any unit. They only play the animations, visual effects and sounds in their table rows.
        [SkillType.None] = static row => new Skill(row),
        [SkillType.ProjectileTarget] = static row => new Skill(row),
        [SkillType.ProjectileTargetFiveDirection] = static row => new Skill(row),
        [SkillType.Heal] = static row => new Skill(row),
    };

    /// <summary>Whether a skill class exists for the type. Skills of other types can't be created.</summary>
    public static bool Knows(SkillType kind) => kinds.ContainsKey(kind);

    /// <summary>Creates a skill, or returns null if the id is unknown.</summary>
    /// <param name="level">The skill's level, or 0 to use the values in the skill's own table row.</param>
    public Skill? CreateSkill(int skillId, int level)
    {
        // Only the missing row is reported as null. Create below throws for a type without an
        // entry, so a null check doesn't cover that case.
        if (ClientDataStore.Instance.GetSkillData(skillId) is not { } row) return null;
        var skill = Create(row);
        // Negative levels are treated like 0: the skill is returned without level data, and its
        // Level isn't assigned. With level 3, the row for this id and level 3 is applied, and
        // Level becomes 3.
        if (level <= 0) return skill;
        skill.SetSkillLevelData(ClientDataStore.Instance.GetSkillLevelData(skillId, level));
        skill.Level = level;
        return skill;
    }

    /// <summary>
    /// The exception names both the type and the skill id, so that the table row in question can be
    /// found.
    /// </summary>
    private static Skill Create(ClientSkillData row) => kinds.TryGetValue(row.ESkillType, out var create)
        ? create(row)
        : throw new NotSupportedException($"SkillFactory has no class for the kind {row.ESkillType} of skill {row.Id}.");
}
