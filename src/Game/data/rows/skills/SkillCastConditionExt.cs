namespace Karvex.Data.Client;

public static class SkillCastConditionExt
{
    /// <summary>Whether the condition compares a unit's HP rate with its argument.</summary>
    public static bool IsDiffRateType(this SkillCastCondition condition) =>
        condition is SkillCastCondition.TargetHpBelowPercent or SkillCastCondition.BelowHpPercent;
}
