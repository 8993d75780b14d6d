using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>Recalculates the stats of all units. Earlier changes to the board must not affect the result.</summary>
public sealed partial class BattleMain
{
    /// <summary>The synergies of the player's side before the player's last change to the board.</summary>
    private List<BattleSynergy> prevBattleSynergies = [];

    private void ResetAllPlayerStatus()
    {
        Board.RemoveAllUpgradableVisualEffect();
        ResetPlayerStatus(TeamType.Blue);
        ResetPlayerStatus(TeamType.Red);
        windowController.RefreshWindow<UI.Window.UIBattleHUD>();
        CastBattleSynergyAuraSkill(TeamType.Blue);
        CastBattleSynergyAuraSkill(TeamType.Red);
    }

    public static void ResetPlayerStatus(TeamType team)
    {
        var active = ActiveSynergies(team);
        foreach (var info in active) RankCarriers(team, info.data!.GetSynergyType());
        // Include the synergies of the other side, because some of them affect this side.
        active.AddRange(ActiveSynergies(team == TeamType.Blue ? TeamType.Red : TeamType.Blue));
        var (bench, ground) = (Board.GetWaitPlayerTeamType(team), Board.GetAlivePlayersSameTeam(team));
        foreach (var unit in (BattlePlayer[])[.. bench, .. ground]) unit.RemoveAttachedProjectiles();
        foreach (var unit in bench) Rebuild(unit, []);
        // Rebuild scarecrows last, because they copy the stats of the other units.
        foreach (var unit in ground.OrderBy(static unit => unit.IsArtifactScarecrow)) Rebuild(unit, active);
    }

    private static List<BattleSynergyInfo> ActiveSynergies(TeamType team) =>
    [
        .. Board.GetBattleSynergies(team)
            .Select(synergy => new BattleSynergyInfo { data = ActiveTier(synergy), teamType = team })
            .Where(static info => info.data != null),
    ];

    private static void Rebuild(BattlePlayer unit, List<BattleSynergyInfo> active)
    {
        unit.ClearSynergyCreateInfo();
        foreach (var info in active) unit.AddSynergyCreateInfo(info);
        unit.ResetStatus(true);
    }

    /// <summary>Ranks the units that have a synergy, because some synergies only affect the strongest of these units.</summary>
    private static void RankCarriers(TeamType team, SynergyType type)
    {
        if (!type.IsCastSkillPriorityPlayer()) return;
        var carriers = Board.GetAlivePlayersSameTeam(team).FindAll(unit => unit.ContainSynergy(type))
            .OrderByDescending(static unit => unit.BattleGrade)
            .ThenByDescending(static unit => unit.GetServerCharacter()?.level ?? 0)
            .ThenByDescending(static unit => unit.Id);
        foreach (var (priority, unit) in carriers.Index()) unit.SetSynergyPriority(type, priority);
    }

    public static void CastBattleSynergyAuraSkill(TeamType team)
    {
        foreach (var synergy in Board.GetBattleSynergies(team))
        {
            if (!synergy.type.IsCastSkillPriorityPlayer() || ActiveTier(synergy) is not { } tier) continue;
            var carriers = Board.GetBattleSynergyPlayers(team, synergy.type);
            if (carriers.Count == 0) continue;
            Board.RemovePlayerAuraProjectilesSynergyType(team, synergy.type);
            foreach (var unit in carriers)
            {
                if (tier.PriorityCount > 0 && unit.GetSynergyPriority(synergy.type) >= tier.PriorityCount) continue;
                foreach (var skillId in tier.SkillIdList) unit.CastSkill(skillId);
            }
        }
    }

    /// <summary>Raises the damage of a unit if the scene favours one of its synergies.</summary>
    private void ApplySynergyBuff(BattlePlayer unit)
    {
        if (selectedSceneData.BuffSynergyList.Exists(unit.ContainSynergy)) unit.SynergyDamageIncreaseRate = selectedSceneData.BuffSynergyPowerRate;
    }

    private void RememberSynergies() => prevBattleSynergies = battleData.GetBattleSynergies(TeamType.Blue);

    /// <summary>Plays the effects of the synergy tiers that were activated by placing the last unit.</summary>
    private void PlayEffectSynergyActivated()
    {
        foreach (var synergy in battleData.GetBattleSynergies(TeamType.Blue))
        {
            var before = prevBattleSynergies.Find(prev => prev.type == synergy.type)?.Count ?? 0;
            if (synergy.Count != before + 1 || !synergy.ActiveCounts.Contains(synergy.Count)) continue;
            foreach (var unit in Board.GetBattleSynergyPlayers(TeamType.Blue, synergy.type))
                unit.PlayVisualEffectPointFollow(ActiveTier(synergy)?.ActiveEffectName);
        }
    }

    /// <summary>
    /// Removes all projectiles that move with units on the bench, or with units whose synergy has lost an active tier through a sale.
    /// </summary>
    private void RemovePlayerSynergyProjectiles()
    {
        Board.RemoveAllAttachedWaitPlayerProjectiles();
        foreach (var before in prevBattleSynergies)
        {
            var now = battleData.GetBattleSynergies(TeamType.Blue).Find(synergy => synergy.type == before.type);
            if (now != null && before.ActiveCounts.Exists(count => count <= before.Count && count > now.Count))
                Board.RemovePlayerProjectiles(before.type);
        }
    }

    private static ClientBattleSynergy? ActiveTier(BattleSynergy synergy) => Data.GetActivatedSynergy(synergy.type, synergy.Count);
}
