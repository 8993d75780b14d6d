/*
 * Turns the active synergies into stat changes, status effects and skills for one unit. Both
 * public methods first ask GetApplyType which set of a synergy's effects the unit gets, judging by
 * its team and its own synergies. A synergy without data yields None, so the callers read the data
 * only after another result. The class keeps no state between calls.
 */
using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>Applies the active synergies of both teams to a unit.</summary>
public sealed class SynergyApplier
{
    private enum EffectSet { None, Base, More }

    public List<ChangeStatusInfo> GetChangeStatusInfos(BattlePlayer unit, BattleSynergyInfo info) => GetApplyType(unit, info) switch
    {
        EffectSet.Base => info.data!.GetChangeStatusInfos(),
        EffectSet.More => info.data!.GetMoreChangeStatusInfos(),
        _ => [],
    };

    /// <summary>Gives the unit the status effects and skills of the synergies.</summary>
    public void Apply(BattlePlayer unit, List<BattleSynergyInfo> infos)
    {
        foreach (var info in infos)
        {
            var effects = GetApplyType(unit, info);
            if (effects == EffectSet.None) continue;
            unit.ApplyStatusEffect(effects == EffectSet.More ? info.data!.MoreStatusEffectIdList : info.data!.StatusEffectIdList);
            // The skills don't depend on the set: Base and More open the same list.
            unit.SetOpenSkill(info.data.SkillIdList, 0);
        }
    }

    private static EffectSet GetApplyType(BattlePlayer unit, BattleSynergyInfo info)
    {
        if (info.data is not { } row) return EffectSet.None;
        // A Blue synergy aimed at AllEnemy thus gives a Red unit effects, but a Blue unit None.
        var isOwnSide = info.teamType == unit.TeamType;
        return row.ETargetType switch
        {
            SynergyTargetType.SynergyType => isOwnSide && IsAffected(unit, row) ? EffectSet.Base : EffectSet.None,
            SynergyTargetType.AllAlly when isOwnSide =>
                GetEffectSetOfAll(unit, row, row.MoreStatusTypeList.Count > 0 || row.MoreStatusEffectIdList.Count > 0),
            SynergyTargetType.AllEnemy when !isOwnSide => GetEffectSetOfAll(unit, row, row.MoreStatusTypeList.Count > 0),
            _ => EffectSet.None,
        };
    }

    /// <summary>Whether the synergy affects the unit. Some synergies only affect the strongest units that have them.</summary>
    private static bool IsAffected(BattlePlayer unit, ClientBattleSynergy row)
    {
        var type = row.GetSynergyType();
        if (!unit.ContainSynergy(type)) return false;
        // With a PriorityCount of 2, priorities 0 and 1 pass and 2 fails; a count of 0 or less
        // sets no limit.
        return !type.IsCastSkillPriorityPlayer() || row.PriorityCount <= 0 || unit.GetSynergyPriority(type) < row.PriorityCount;
    }

    /// <summary>
    /// Never returns None, so units without the synergy still get Base.
    /// </summary>
    private static EffectSet GetEffectSetOfAll(BattlePlayer unit, ClientBattleSynergy row, bool hasMore) =>
        hasMore && unit.ContainSynergy(row.GetSynergyType()) ? EffectSet.More : EffectSet.Base;
}
