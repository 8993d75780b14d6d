namespace Karvex.Data.Client;

public static class SkillCastConditionExt
{
    /// <summary>The argument is a rate that a current value is compared with.</summary>
    public static bool IsDiffRateType(this SkillCastCondition condition) =>
        condition is SkillCastCondition.TargetHpBelowPercent or SkillCastCondition.BelowHpPercent;
}
