using Karvex.Battle;
using Karvex.Data;
using Karvex.Data.Client;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>Returns the team's synergies in order of first appearance. Each call counts the synergies again.</summary>
    public List<BattleSynergy> GetBattleSynergies(TeamType teamType)
    {
        var tally = new List<BattleSynergy>();
        foreach (var unit in battlePlayers)
        {
            if (unit.TeamType != teamType) continue;
            foreach (var type in unit.GetSynergies()) EntryOf(tally, type, teamType).IncreaseCount(unit.GetCharacterId());
        }

        tally.ForEach(SetTiers);
        return tally;
    }

    public List<BattlePlayer> GetBattleSynergyPlayers(TeamType teamType, SynergyType synergyType) =>
        battlePlayers.FindAll(unit => unit.TeamType == teamType && unit.ContainSynergy(synergyType));

    /// <summary>Returns the units of both teams that have any of the synergies, in the order of the types and without duplicates.</summary>
    public List<BattlePlayer> GetBattleSynergyPlayers(List<SynergyType> synergyTypes) =>
        [.. synergyTypes.SelectMany(type => battlePlayers.Where(unit => unit.ContainSynergy(type))).Distinct()];

    public void CastSkillSynergyType(TeamType teamType, SynergyType synergyType, int skillId)
    {
        foreach (var unit in GetPlayersSameTeamSynergy(teamType, synergyType)) unit.CastSkill(skillId);
    }

    /// <summary>Removes the projectiles that move with units of this synergy, in both teams.</summary>
    public void RemovePlayerProjectiles(SynergyType synergyType)
    {
        foreach (var unit in GetValidPlayers())
            if (unit.ContainSynergy(synergyType)) unit.RemoveAttachedProjectiles();
    }

    /// <summary>Removes the projectiles that move with the team's units of this synergy, including units on the bench.</summary>
    public void RemovePlayerProjectilesSynergyType(TeamType teamType, SynergyType synergyType)
    {
        foreach (var unit in GetGroundAndBench())
            if (unit.TeamType == teamType && unit.ContainSynergy(synergyType)) unit.RemoveAttachedProjectiles();
    }

    public void RemovePlayerAuraProjectilesSynergyType(TeamType teamType, SynergyType synergyType)
    {
        foreach (var unit in GetGroundAndBench())
            if (unit.TeamType == teamType && unit.ContainSynergy(synergyType)) unit.RemoveAuraSynergyProjectiles(synergyType);
    }

    public void RemoveAllAttachedWaitPlayerProjectiles()
    {
        foreach (var unit in waitPlayers) unit.RemoveAttachedProjectiles();
    }

    private static BattleSynergy EntryOf(List<BattleSynergy> tally, SynergyType type, TeamType teamType)
    {
        if (tally.Find(one => one.type == type) is { } known) return known;
        var icon = ClientDataStore.Instance.GetSynergy(type)?.ResourceIcon ?? "";
        var entry = new BattleSynergy { type = type, teamType = teamType, imageName = icon };
        tally.Add(entry);
        return entry;
    }

    private static void SetTiers(BattleSynergy entry)
    {
        var tiers = ClientDataStore.Instance;
        entry.NextCount = tiers.GetSynergyNextCount(entry.type, entry.Count);
        entry.ActivatedCount = tiers.GetActivatedSynergyCount(entry.type, entry.Count);
        entry.MaxCount = tiers.GetSynergyMaxCount(entry.type);
        entry.ActiveCounts = tiers.GetActivateSynergyCounts(entry.type);
    }
}
