using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>Checks whether the skill can be cast, and finds its targets.</summary>
public partial class Skill
{
    /// <summary>The free cell found by the last check of the cast conditions.</summary>
    protected NodeBattleInfo? TeleportNodeInfo { get; private set; }

    public bool IsReady() =>
        !IsPreviousUse && Enabled && IsCastReady() && CheckSkillCondition(SkillData.GetSkillCastConditions());

    /// <summary>Checks the cast conditions, and sets <see cref="Targets"/> to the units that match them.</summary>
    /// <returns>True if all required conditions are met. See <see cref="IsOptional"/>.</returns>
    /// <remarks>
    /// Conditions that wait for an event, such as a kill, are never met here. A skill whose first condition waits for an event is therefore
    /// never ready: only the event triggers it.
    /// </remarks>
    public bool CheckSkillCondition(List<SkillCastConditionInfo> conditions)
    {
        TeleportNodeInfo = null;
        Targets.Clear();
        var hasPassed = false;
        foreach (var condition in conditions)
        {
            if (!Find(condition) && !(hasPassed && IsOptional(condition.condition))) return false;
            hasPassed = true;
        }

        return true;
    }

    private bool IsCastReady() => SkillData.ECastReadyType switch
    {
        SkillCastReadyType.StageRound => Board.IsStartBattle() && !IsUsedRound && UsableCountStage >= 1,
        SkillCastReadyType.CoolTime => SkillData.IsAutoCastCoolTime != 1 && !CoolDownTimer.IsCoolingDown,
        SkillCastReadyType.Mp => Owner.IsMpFull(),
        _ => true,
    };

    /// <summary>Whether the skill can be cast even if this condition isn't met. The first condition in the list is always required.</summary>
    private static bool IsOptional(SkillCastCondition condition) =>
        condition is SkillCastCondition.InAttackRangeCross || IsEvent(condition);

    private static bool IsEvent(SkillCastCondition condition) => condition is
        SkillCastCondition.UseSkill or SkillCastCondition.KillEnemy or SkillCastCondition.AllyKillEnemy or
        SkillCastCondition.Died or SkillCastCondition.BelowHpZero or SkillCastCondition.NormalAttack or
        SkillCastCondition.CriticalDamage or SkillCastCondition.TargetHpBelowPercent or SkillCastCondition.TargetDamaged or
        SkillCastCondition.BelowHpPercent or SkillCastCondition.AttackShield;

    private bool Find(SkillCastConditionInfo info) => info.condition switch
    {
        SkillCastCondition.None => true,
        SkillCastCondition.InAttackRange => Take(Owner.GetAttackTarget()),
        SkillCastCondition.InAttackRangeCross => Owner.GetAttackTarget() is { } target && IsOnCross(target) && Take(target),
        SkillCastCondition.InSkillRange => Take(FindInRange(info.value)),
        SkillCastCondition.InSkillRangeExceptMe => Take(Others(FindInRange(info.value))),
        SkillCastCondition.LowestHpPercentNoFullHp => Take(FindWounded()),
        SkillCastCondition.FarthestPlayer => TakeCell(Board.GetDistanceAttackNode(Owner, out var target, BattleDistanceType.Farthest), target),
        SkillCastCondition.ClosestPlayer => TakeCell(Board.GetDistanceAttackNode(Owner, out var target, BattleDistanceType.Closest), target),
        SkillCastCondition.LowestHpPercentNode => TakeCell(Board.GetHPRateAttackNode(Owner, out var target, BattleHPRateType.Lowest), target),
        SkillCastCondition.FarthestPlayerMovableNode =>
            Board.GetDistanceAttackNode2(Owner, out var target, BattleDistanceType.Farthest) != null && Take(target),
        _ => false,
    };

    private bool Take(BattlePlayer? target)
    {
        if (target == null) return false;
        Targets.Add(target);
        return true;
    }

    private bool Take(List<BattlePlayer> targets)
    {
        Targets.AddRange(targets);
        return targets.Count > 0;
    }

    private bool TakeCell(NodeBattleInfo? cell, BattlePlayer? target)
    {
        if (cell == null || !Take(target)) return false;
        TeleportNodeInfo = cell;
        return true;
    }

    private bool IsOnCross(BattlePlayer target) =>
        Owner.GetLastSegmentNode() is { } from && target.GetLastSegmentNode() is { } to && Board.CheckCrossPosition(from, to);

    private List<BattlePlayer> FindInRange(string range) =>
        Board.GetSkillRangeTargets(SkillData.ETargetTeamType, Owner, SkillData.EEffectRangeType, ToInt(range));

    /// <summary>Returns the wounded units in range. The range is always that of the skill's first condition.</summary>
    private List<BattlePlayer> FindWounded() => Board.GetLowestHpPercentPlayer(
        SkillData.ETargetTeamType, Owner, SkillData.EEffectRangeType, ToInt(SkillData.SkillCastConditionValue1), checkNoFullHp: true);

    private static int ToInt(string value) => (int)CodeHelper.FloatParse(value);
}
