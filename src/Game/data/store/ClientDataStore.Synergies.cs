using Karvex.Data.Client;

namespace Karvex.Data;

/// <summary>Synergy tiers. A tier is reached when the count is at least its own.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientBattleSynergy> battleSynergies = new();

    public List<ClientBattleSynergy> GetBattleSynergyAll() => battleSynergies.Rows;

    public ClientBattleSynergy? GetSynergy(SynergyType synergyType) =>
        battleSynergies.First(static row => row.GetSynergyType(), synergyType);

    /// <summary>The first tier above a count, or the count itself at the top.</summary>
    public int GetSynergyNextCount(SynergyType synergyType, int nextCount)
    {
        foreach (var row in battleSynergies.Rows)
            if (row.GetSynergyType() == synergyType && row.NeedCount > nextCount) return row.NeedCount;
        return nextCount;
    }

    /// <summary>The highest tier that a count reaches.</summary>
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
