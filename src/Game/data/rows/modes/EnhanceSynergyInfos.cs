namespace Karvex.Battle;

/// <summary>Raises the value of a status effect.</summary>
public sealed class EnhanceSynergyStatusEffectInfo
{
    public int statusEffectId;
    public float enhanceValue;
}

/// <summary>Raises the power of a skill.</summary>
public sealed class EnhanceSynergySkillInfo
{
    public int skillId;
    public float enhanceValue;
}
