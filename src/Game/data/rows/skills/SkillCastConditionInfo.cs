namespace Karvex.Data.Client;

/// <summary>A condition that must be met to cast a skill, with its argument.</summary>
public readonly record struct SkillCastConditionInfo(SkillCastCondition condition, string value);
