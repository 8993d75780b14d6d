using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>Applies the active synergies of both teams to a unit.</summary>
public sealed class SynergyApplier
{
    private enum Share { None, Base, More }

    public List<ChangeStatusInfo> GetChangeStatusInfos(BattlePlayer unit, BattleSynergyInfo info) => GetApplyType(unit, info) switch
    {
        Share.Base => info.data!.GetChangeStatusInfos(),
        Share.More => info.data!.GetMoreChangeStatusInfos(),
        _ => [],
    };

    /// <summary>Gives the unit the status effects and skills of the synergies.</summary>
    public void Apply(BattlePlayer unit, List<BattleSynergyInfo> infos)
    {
        foreach (var info in infos)
        {
            var share = GetApplyType(unit, info);
            if (share == Share.None) continue;
            unit.ApplyStatusEffect(share == Share.More ? info.data!.MoreStatusEffectIdList : info.data!.StatusEffectIdList);
            unit.SetOpenSkill(info.data.SkillIdList, 0);
        }
    }

    private static Share GetApplyType(BattlePlayer unit, BattleSynergyInfo info)
    {
        if (info.data is not { } row) return Share.None;
        var isOwnSide = info.teamType == unit.TeamType;
        return row.ETargetType switch
        {
            SynergyTargetType.SynergyType => isOwnSide && IsAffected(unit, row) ? Share.Base : Share.None,
            SynergyTargetType.AllAlly when isOwnSide =>
                GetShareOfAll(unit, row, row.MoreStatusTypeList.Count > 0 || row.MoreStatusEffectIdList.Count > 0),
            SynergyTargetType.AllEnemy when !isOwnSide => GetShareOfAll(unit, row, row.MoreStatusTypeList.Count > 0),
            _ => Share.None,
        };
    }

    /// <summary>Whether the synergy affects the unit. Some synergies only affect the first few units that have them.</summary>
    private static bool IsAffected(BattlePlayer unit, ClientBattleSynergy row)
    {
        var type = row.GetSynergyType();
        if (!unit.ContainSynergy(type)) return false;
        return !type.IsCastSkillPriorityPlayer() || row.PriorityCount <= 0 || unit.GetSynergyPriority(type) < row.PriorityCount;
    }

    private static Share GetShareOfAll(BattlePlayer unit, ClientBattleSynergy row, bool hasMore) =>
        hasMore && unit.ContainSynergy(row.GetSynergyType()) ? Share.More : Share.Base;
}
