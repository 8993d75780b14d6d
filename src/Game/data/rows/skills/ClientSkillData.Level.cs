/*
 * Overwrites a skill's values with those of one level, group by group, starting from
 * ChangeLevelData. Some values are always copied, so a zero or an empty list in the level clears
 * the skill's own; others are copied only if they are positive, non-zero or non-empty. A skipped
 * value keeps what the skill already had, including anything set by a level applied earlier to the
 * same copy.
 */
namespace Karvex.Data.Client;

/// <summary>Applies the values of a skill level to the skill. Some values only replace those of the skill if they are set.</summary>
public sealed partial class ClientSkillData
{
    /// <summary>Applies the values of a level to this skill. Only call this on a <see cref="Copy"/>.</summary>
    public void ChangeLevelData(ClientSkillLevelData? level)
    {
        if (level is null) return;
        ChangePowers(level);
        ChangeProjectile(level);
        ChangeStatusEffects(level);
        ChangeCounts(level);
        ChangeCondition(level);
    }

    private void ChangePowers(ClientSkillLevelData level)
    {
        // With a skill power of 1.5, a level power of 0 keeps 1.5 and a level power of 2 gives 2.
        Power = IfPositive(level.Power, Power);
        SecondPower = IfPositive(level.SecondPower, SecondPower);
        ProjectilePower = IfPositive(level.ProjectilePower, ProjectilePower);
        // These three are copied even when zero, so a level that leaves them at 0 removes the
        // skill's own bonus.
        AddFixedDamageRate = level.AddFixedDamageRate;
        AddPhysicalArmorPenetration = level.AddPhysicalArmorPenetration;
        AddMagicalArmorPenetration = level.AddMagicalArmorPenetration;
    }

    private void ChangeProjectile(ClientSkillLevelData level)
    {
        ProjectileName = IfFilled(level.ProjectileName, ProjectileName);
        SecondProjectileName = IfFilled(level.SecondProjectileName, SecondProjectileName);
        // Only 0 means not set here, so a negative duration also replaces the skill's value.
        if (level.ProjectileDuration != 0f) ProjectileDuration = level.ProjectileDuration;
        ProjectileReflectRadius = IfPositive(level.ProjectileReflectRadius, ProjectileReflectRadius);
        ProjectileReflectDamageReduceRate =
            IfPositive(level.ProjectileReflectDamageReduceRate, ProjectileReflectDamageReduceRate);
        ProjectilePenetrationDamageReduceRate =
            IfPositive(level.ProjectilePenetrationDamageReduceRate, ProjectilePenetrationDamageReduceRate);
        IsProjectileDestroyCollide = level.IsProjectileDestroyCollide;
        ProjectileDestroyCollide = level.ProjectileDestroyCollide;
    }

    private void ChangeStatusEffects(ClientSkillLevelData level)
    {
        // Each list is copied into a new one, so changing the skill's list later does not alter
        // the level row.
        StatusEffectList = [.. level.StatusEffectList];
        SelfStatusEffectList = [.. level.SelfStatusEffectList];
        ProjectileStatusEffectList = [.. level.ProjectileStatusEffectList];
        ProjectileAllyStatusEffectList = [.. level.ProjectileAllyStatusEffectList];
        if (level.StatusEffectLevelList.Count > 0) StatusEffectLevelList = [.. level.StatusEffectLevelList];
        if (level.ProjectileStatusEffectLevelList.Count > 0)
            ProjectileStatusEffectLevelList = [.. level.ProjectileStatusEffectLevelList];
        IsStatusEffectAura = level.IsStatusEffectAura;
    }

    private void ChangeCounts(ClientSkillLevelData level)
    {
        TargetCount = level.TargetCount;
        MaxChainCount = level.MaxChainCount;
        if (level.ProjectileCount != 0) ProjectileCount = level.ProjectileCount;
        if (level.SummonCount != 0) SummonCount = level.SummonCount;
        if (level.SecondSkillId != 0) SecondSkillId = level.SecondSkillId;
        if (level.ProjectileReflectCount > 0) ProjectileReflectCount = level.ProjectileReflectCount;
        AnimationName = IfFilled(level.AnimationName, AnimationName);
    }

    private void ChangeCondition(ClientSkillLevelData level)
    {
        // Without a first condition in the level, both conditions stay as they are. The second
        // condition is never taken from the level.
        if (level.ESkillCastCondition1 == SkillCastCondition.None) return;
        ChangeSkillCastCondition1(level.ESkillCastCondition1);
        ChangeSkillCastConditionValue1(level.SkillCastConditionValue1);
        // ResetSkillCastConditions appends, so without this the two old conditions from Copy would
        // remain and the list would hold four.
        conditions.Clear();
        ResetSkillCastConditions();
    }

    private static float IfPositive(float value, float otherwise) => value > 0f ? value : otherwise;

    private static string IfFilled(string value, string otherwise) => value.Length > 0 ? value : otherwise;
}
