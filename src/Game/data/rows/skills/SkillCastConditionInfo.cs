namespace Karvex.Data.Client;

/// <summary>A condition that must hold for a skill to be cast, with its argument.</summary>
public sealed class SkillCastConditionInfo
{
    public SkillCastCondition condition;
    public string value = "";
}
