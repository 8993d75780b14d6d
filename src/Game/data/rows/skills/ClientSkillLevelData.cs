/*
 * Holds one row of per-level skill values, mostly as plain properties. The text columns for types,
 * conditions and status effects have setters that keep the raw text and also parse it through Cell
 * into a typed enum or list property. Other code can therefore read the typed values once the text
 * has been assigned. The empty-string initializers write the backing fields directly and don't run
 * the setters, so a column that is never assigned leaves its enum at the default value and its
 * list empty.
 */
namespace Karvex.Data.Client;

/// <summary>The values of a skill at a certain level. They replace those in the skill's own table row.</summary>
public sealed class ClientSkillLevelData
{
    public int Id { get; set; }
    public float Power { get; set; }
    public float SecondPower { get; set; }

    /// <summary>Unused column.</summary>
    public string SkillType { get; set { field = value; ESkillType = Cell.Enum<SkillType>(value); } } = "";
    public SkillType ESkillType { get; private set; }

    public float AddFixedDamageRate { get; set; }
    public float AddPhysicalArmorPenetration { get; set; }
    public float AddMagicalArmorPenetration { get; set; }
    public int Level { get; set; }

    /// <summary>
    /// Unlike the setters that store a new result from Cell.Ints, this one passes the existing
    /// StatusEffectList to the parser, so the list must not be null when the text is assigned.
    /// </summary>
    public string StatusEffectIds { get; set { field = value; Cell.AppendInts(StatusEffectList, value); } } = "";
    public List<int> StatusEffectList { get; set; } = [];

    public string StatusEffectLevels { get; set { field = value; StatusEffectLevelList = Cell.Ints(value); } } = "";
    public List<int> StatusEffectLevelList { get; private set; } = [];

    /// <summary>
    /// Works on the current SelfStatusEffectList instance, as StatusEffectIds does with its own
    /// list, so code that already holds the list shares it.
    /// </summary>
    public string SelfStatusEffectIds { get; set { field = value; Cell.AppendInts(SelfStatusEffectList, value); } } = "";
    public List<int> SelfStatusEffectList { get; set; } = [];

    public string ProjectileStatusEffectIds { get; set { field = value; ProjectileStatusEffectList = Cell.Ints(value); } } = "";
    public List<int> ProjectileStatusEffectList { get; private set; } = [];

    public string ProjectileAllyStatusEffectIds { get; set { field = value; ProjectileAllyStatusEffectList = Cell.Ints(value); } } = "";
    public List<int> ProjectileAllyStatusEffectList { get; private set; } = [];

    /// <summary>
    /// Assigning this text replaces the whole list, including one set directly through the list's
    /// public setter.
    /// </summary>
    public string ProjectileStatusEffectLevels { get; set { field = value; ProjectileStatusEffectLevelList = Cell.Ints(value); } } = "";
    public List<int> ProjectileStatusEffectLevelList { get; set; } = [];

    public string ProjectileName { get; set; } = "";
    public string SecondProjectileName { get; set; } = "";
    public int IsStatusEffectAura { get; set; }
    public float ProjectileDuration { get; set; }
    public int TargetCount { get; set; }
    public int ProjectileCount { get; set; }
    public int MaxChainCount { get; set; }

    public string SkillCastCondition1 { get; set { field = value; ESkillCastCondition1 = Cell.Enum<SkillCastCondition>(value); } } = "";
    public SkillCastCondition ESkillCastCondition1 { get; private set; }

    public string SkillCastConditionValue1 { get; set; } = "";
    public int IsProjectileDestroyCollide { get; set; }
    public int ProjectileDestroyCollide { get; set; }

    /// <summary>Unused column.</summary>
    public string DescKey { get; set; } = "";

    public int SummonCount { get; set; }
    public int ProjectileReflectCount { get; set; }
    public float ProjectileReflectRadius { get; set; }
    public float ProjectileReflectDamageReduceRate { get; set; }
    public float ProjectilePenetrationDamageReduceRate { get; set; }
    public string AnimationName { get; set; } = "";
    public int SecondSkillId { get; set; }
    public float ProjectilePower { get; set; }
}
