namespace Karvex.Data.Client;

/// <summary>A condition that must hold for a skill to be cast, with its argument.</summary>
public readonly record struct SkillCastConditionInfo(SkillCastCondition condition, string value);
