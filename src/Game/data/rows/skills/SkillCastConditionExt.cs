namespace Karvex.Data.Client;

public static class SkillCastConditionExt
{
    /// <summary>Whether the condition compares a unit's HP, as a fraction of the maximum, with the condition's value.</summary>
    public static bool IsDiffRateType(this SkillCastCondition condition) =>
        condition is SkillCastCondition.TargetHpBelowPercent or SkillCastCondition.BelowHpPercent;
}
