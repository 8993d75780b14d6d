using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Table lookups for synergy tiers. A tier is reached when a team has enough heroes with the synergy.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientBattleSynergy> battleSynergies = new();

    public List<ClientBattleSynergy> GetBattleSynergyAll() => battleSynergies.Rows;

    public ClientBattleSynergy? GetSynergy(SynergyType synergyType) =>
        battleSynergies.First(static row => row.GetSynergyType(), synergyType);

    /// <summary>
    /// Returns how many heroes a team needs for the next tier of a synergy, or the current number if the team has reached the highest tier.
    /// </summary>
    /// <param name="nextCount">The team's current number of heroes with this synergy.</param>
    public int GetSynergyNextCount(SynergyType synergyType, int nextCount)
    {
        foreach (var row in battleSynergies.Rows)
            if (row.GetSynergyType() == synergyType && row.NeedCount > nextCount) return row.NeedCount;
        return nextCount;
    }

    /// <summary>Returns the highest tier that this number of heroes reaches, or null if it reaches none.</summary>
    public ClientBattleSynergy? GetActivatedSynergy(SynergyType synergyType, int count)
    {
        ClientBattleSynergy? best = null;
        foreach (var row in battleSynergies.Rows)
            if (row.GetSynergyType() == synergyType && row.NeedCount <= count && !(row.NeedCount <= best?.NeedCount))
                best = row;
        return best;
    }

    public int GetActivatedSynergyCount(SynergyType synergyType, int count) =>
        GetActivatedSynergy(synergyType, count)?.NeedCount ?? 0;

    public int GetSynergyMaxCount(SynergyType synergyType) => GetActivatedSynergyCount(synergyType, int.MaxValue);

    public List<int> GetActivateSynergyCounts(SynergyType synergyType) =>
        battleSynergies.All(static row => row.GetSynergyType(), synergyType).ConvertAll(row => row.NeedCount);
}
