using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>A synergy of a team: the number of different heroes that have it, and the tier that this number reaches.</summary>
public sealed class BattleSynergy
{
    public SynergyType type;
    public string imageName = "";
    public TeamType teamType;

    public int Count { get; private set; }

    /// <summary>The number of heroes that the next tier needs, or <see cref="Count"/> if there is no higher tier.</summary>
    public int NextCount { get; set; }

    /// <summary>The number of heroes that the active tier needs, or 0 if none is active.</summary>
    public int ActivatedCount { get; set; }

    public int MaxCount { get; set; }

    /// <summary>The number of heroes that each tier needs, in ascending order.</summary>
    public List<int> ActiveCounts { get; set; } = [];

    public List<int> CharacterIds { get; } = [];

    /// <summary>Counts a hero. Copies of the same hero only count once.</summary>
    public void IncreaseCount(int characterId)
    {
        if (CharacterIds.Contains(characterId)) return;
        CharacterIds.Add(characterId);
        Count++;
    }

    public void SetCount(int count) => Count = count;
}
