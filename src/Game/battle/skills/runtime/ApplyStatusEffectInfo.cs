namespace Karvex.Battle;

/// <summary>One status effect on its way from a skill to a unit.</summary>
public sealed class ApplyStatusEffectInfo
{
    public BattlePlayer? caster;

    /// <summary>The unit that receives the effect.</summary>
    public BattlePlayer owner = null!;

    public int ownerSkillId;
    public int statusEffectId;

    /// <summary>0 takes the effect's own row.</summary>
    public int statusEffectLevel;

    public float addPower;
}
