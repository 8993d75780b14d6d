namespace Karvex.Battle;

/// <summary>A status effect that a skill applies to a unit.</summary>
public sealed class ApplyStatusEffectInfo
{
    public BattlePlayer? caster;

    /// <summary>The unit that receives the effect.</summary>
    public BattlePlayer owner = null!;

    public int ownerSkillId;
    public int statusEffectId;

    /// <summary>The level of the status effect, or 0 to use the values in the effect's own table row.</summary>
    public int statusEffectLevel;

    public float addPower;
}
