namespace Karvex.Data.Client;

/// <summary>A condition for casting a skill, with its argument.</summary>
public readonly record struct SkillCastConditionInfo(SkillCastCondition condition, string value);
