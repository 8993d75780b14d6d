namespace Karvex.Battle;

/// <summary>An increase in a status effect's value.</summary>
public sealed class EnhanceSynergyStatusEffectInfo
{
    public int statusEffectId;
    public float enhanceValue;
}

/// <summary>An increase in a skill's power.</summary>
public sealed class EnhanceSynergySkillInfo
{
    public int skillId;
    public float enhanceValue;
}
