using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.Data.Client;

/// <summary>A skill. Each caster changes its own <see cref="Copy"/>, so that the table row stays unchanged.</summary>
public sealed partial class ClientSkillData
{
    public int Id { get; set; }
    public string NameKey { get; set; } = "";
    public string DescKey { get; set; } = "";
    public string IconName { get; set; } = "";
    public int Range { get; set; }

    /// <summary>The strength of the skill: a multiple of the attack stat, an amount of MP, or a factor for a summoned unit's stats.</summary>
    public float Power { get; set; }

    /// <summary>The power of the second projectile. In some skill types, the power of all projectiles after the first.</summary>
    public float SecondPower { get; set; }

    /// <summary>Additional damage, as a fraction of the target's maximum HP.</summary>
    public float AddFixedDamageRate { get; set; }

    public float AddPhysicalArmorPenetration { get; set; }
    public float AddMagicalArmorPenetration { get; set; }
    public float ProjectilePower { get; set; }
    public string ProjectileName { get; set; } = "";

    /// <summary>The second projectile. Depending on the skill type, it is fired by the skill or by the first projectile.</summary>
    public string SecondProjectileName { get; set; } = "";

    public float EffectValue { get; set; }

    /// <summary>Unused column. <see cref="StatusEffectIds"/> are applied instead.</summary>
    public int StatusEffectId { get; set; }

    /// <summary>Unused column.</summary>
    public float StatusEffectValue { get; set; }

    public string SkillType { get; set { field = value; ESkillType = Cell.Enum<SkillType>(value); } } = "";
    public SkillType ESkillType { get; private set; }

    public string SkillCastCondition1 { get; set { field = value; ESkillCastCondition1 = Cell.Enum<SkillCastCondition>(value); } } = "";
    public SkillCastCondition ESkillCastCondition1 { get; private set; }

    /// <summary>The argument of the condition. Its meaning depends on the condition.</summary>
    public string SkillCastConditionValue1 { get; set; } = "";

    public string SkillCastCondition2 { get; set { field = value; ESkillCastCondition2 = Cell.Enum<SkillCastCondition>(value); } } = "";
    public SkillCastCondition ESkillCastCondition2 { get; private set; }

    public string SkillCastConditionValue2 { get; set; } = "";

    /// <summary>
    /// The status effects for the skill's targets or, in some skill types, for the caster. Their levels are in
    /// <see cref="StatusEffectLevels"/>, at the same index.
    /// </summary>
    public string StatusEffectIds { get; set { field = value; Cell.AppendInts(StatusEffectList, value); } } = "";
    public List<int> StatusEffectList { get; set; } = [];

    public string StatusEffectLevels { get; set { field = value; StatusEffectLevelList = Cell.Ints(value); } } = "";
    public List<int> StatusEffectLevelList { get; set; } = [];

    /// <summary>The status effects that the skill applies to its caster.</summary>
    public string SelfStatusEffectIds { get; set { field = value; Cell.AppendInts(SelfStatusEffectList, value); } } = "";
    public List<int> SelfStatusEffectList { get; set; } = [];

    public string ProjectileStatusEffectIds { get; set { field = value; ProjectileStatusEffectList = Cell.Ints(value); } } = "";
    public List<int> ProjectileStatusEffectList { get; private set; } = [];

    public string SecondProjectileStatusEffectIds { get; set { field = value; SecondProjectileStatusEffectList = Cell.Ints(value); } } = "";
    public List<int> SecondProjectileStatusEffectList { get; private set; } = [];

    public string ProjectileStatusEffectLevels { get; set { field = value; ProjectileStatusEffectLevelList = Cell.Ints(value); } } = "";
    public List<int> ProjectileStatusEffectLevelList { get; set; } = [];

    /// <summary>The status effects that the projectile applies to the allies in its area.</summary>
    public string ProjectileAllyStatusEffectIds { get; set { field = value; ProjectileAllyStatusEffectList = Cell.Ints(value); } } = "";
    public List<int> ProjectileAllyStatusEffectList { get; private set; } = [];

    /// <summary>The animation of the cast. If it is empty, the skill is cast without one.</summary>
    public string AnimationName { get; set; } = "";

    public string AnimationName2 { get; set; } = "";

    public string EffectRangeType { get; set { field = value; EEffectRangeType = Cell.Enum<AttackRangeType>(value); } } = "";
    public AttackRangeType EEffectRangeType { get; private set; }

    public int EffectRange { get; set; }

    /// <summary>The rules for choosing targets, in order.</summary>
    public string SkillTargetType { get; set { field = value; ESkillTargetTypes = Cell.Enums<SkillTargetType>(value); } } = "";
    public List<SkillTargetType> ESkillTargetTypes { get; private set; } = [];

    public string SkillTargetSynergy { get; set { field = value; ESkillTargetSynergy = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType ESkillTargetSynergy { get; private set; }

    public int CastStageOnce { get; set; }

    public string ProjectileTargetType { get; set { field = value; EProjectileTargetType = Cell.Enum<ProjectileTargetType>(value); } } = "";
    public ProjectileTargetType EProjectileTargetType { get; private set; }

    public int IsProjectileDestroyCollide { get; set; }
    public int ProjectileDestroyCollide { get; set; }

    /// <summary>1 if the projectile's status effects are an aura, which only affects units while they are in its area.</summary>
    public int IsStatusEffectAura { get; set; }

    public int IsStartCastSkill { get; set; }
    public int IsStartCoolTimer { get; set; }

    /// <summary>The cooldown in seconds.</summary>
    public float CoolDownTime { get; set; }

    public string TargetTeamType { get; set { field = value; ETargetTeamType = Cell.Enum<TargetTeamType>(value); } } = "";
    public TargetTeamType ETargetTeamType { get; private set; }

    public string DamageDefenceType { get; set { field = value; EDamageDefenceType = Cell.Enum<DamageType>(value); } } = "";
    public DamageType EDamageDefenceType { get; private set; }

    public string DamageAttackType { get; set { field = value; EDamageAttackType = Cell.Enum<DamageType>(value); } } = "";
    public DamageType EDamageAttackType { get; private set; }

    public int IsCheckCoolTimer { get; set; }

    /// <summary>Unused column.</summary>
    public float Duration { get; set; }

    public string HitEffectName { get; set; } = "";
    public string HitSoundName { get; set; } = "";
    public string CastSoundName { get; set; } = "";
    public string CasterPositionEffectName { get; set; } = "";
    public string HitFreezeEffectName { get; set; } = "";

    /// <summary>The projectile's lifetime in seconds; 0 to use the lifetime in its template.</summary>
    public float ProjectileDuration { get; set; }

    public int TargetCount { get; set; }
    public int ProjectileCount { get; set; }

    /// <summary>Unused column.</summary>
    public int IsCheckMp { get; set; }

    public string CastReadyType { get; set { field = value; ECastReadyType = Cell.Enum<SkillCastReadyType>(value); } } = "";
    public SkillCastReadyType ECastReadyType { get; private set; }

    public int SummonCount { get; set; }
    public int SummonCharacterId { get; set; }

    /// <summary>The number of uses per run.</summary>
    public int UsableCountStage { get; set; }

    public float PositionX { get; set; }
    public float PositionY { get; set; }
    public int TargetRange { get; set; }
    public int IsFireTargetConnection { get; set; }

    /// <summary>The number of jumps of a chain projectile.</summary>
    public int MaxChainCount { get; set; }

    /// <summary>1 if the projectile also hits other units on the way to its target.</summary>
    public int IsMultiTarget { get; set; }

    public int IsFollowTarget { get; set; }
    public string StartSoundName { get; set; } = "";

    public string Category { get; set { field = value; ECategory = Cell.Enum<SkillCategory>(value); } } = "";
    public SkillCategory ECategory { get; private set; }

    public string EffectName { get; set; } = "";
    public int IsAutoUseSkill { get; set; }
    public int ProjectileReflectCount { get; set; }
    public float ProjectileReflectRadius { get; set; }

    /// <summary>The factor by which the damage is multiplied at each reflection and each jump of a chain projectile.</summary>
    public float ProjectileReflectDamageReduceRate { get; set; }

    public int IsProjectileDirectionFirePos { get; set; }

    public string ProjectileTargetPositionType { get; set { field = value; EProjectileTargetPositionType = Cell.Enum<PlayerTargetPositionType>(value); } } = "";
    public PlayerTargetPositionType EProjectileTargetPositionType { get; private set; }

    /// <summary>1 if the aura also affects its owner.</summary>
    public int IsApplyAuraEffectSelf { get; set; }

    /// <summary>The factor by which the damage is multiplied each time the projectile hits a unit and flies on.</summary>
    public float ProjectilePenetrationDamageReduceRate { get; set; }

    public string AuraSkillSynergyType { get; set { field = value; EAuraSkillSynergyType = Cell.Enum<SynergyType>(value); } } = "";
    public SynergyType EAuraSkillSynergyType { get; private set; }

    public int IsPetSkill { get; set; }

    /// <summary>1 if the skill is cast automatically after each cooldown. <see cref="IsStartCoolTimer"/> must also be 1.</summary>
    public int IsAutoCastCoolTime { get; set; }

    public float ProjectileMoveSpeed { get; set; }
    public float SecondProjectileDuration { get; set; }
    public float ProjectileDistance { get; set; }

    /// <summary>The skill that is cast when this skill ends; 0 for none. Most skill types ignore this value.</summary>
    public int SecondSkillId { get; set; }

    public float ChargeSpeed { get; set; }

    /// <summary>The length of a charge, in cells.</summary>
    public int ChargeNodeCount { get; set; }

    /// <summary>The animation before the cast; empty for none.</summary>
    public string CastingAnimName { get; set; } = "";

    public string ChargeAnimName { get; set; } = "";
    public string ChargeEffectName { get; set; } = "";
}
