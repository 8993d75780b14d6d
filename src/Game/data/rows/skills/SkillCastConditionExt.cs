namespace Karvex.Data.Client;

public static class SkillCastConditionExt
{
    /// <summary>Whether the condition compares the percentage of a unit's HP with its argument.</summary>
    public static bool IsDiffRateType(this SkillCastCondition condition) =>
        condition is SkillCastCondition.TargetHpBelowPercent or SkillCastCondition.BelowHpPercent;
}
