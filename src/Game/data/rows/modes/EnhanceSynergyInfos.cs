namespace Karvex.Battle;

/// <summary>An increase of a status effect's value.</summary>
public sealed class EnhanceSynergyStatusEffectInfo
{
    public int statusEffectId;
    public float enhanceValue;
}

/// <summary>An increase of a skill's power.</summary>
public sealed class EnhanceSynergySkillInfo
{
    public int skillId;
    public float enhanceValue;
}
