using Karvex.Data.Client;

namespace Karvex.Battle;

/// <summary>How many different heroes of one synergy stand on a team's side, and which tier that reaches.</summary>
public sealed class BattleSynergy
{
    public SynergyType type;
    public string imageName = "";
    public TeamType teamType;

    public int Count { get; private set; }

    /// <summary>What the next tier needs.</summary>
    public int NextCount { get; set; }

    /// <summary>What the active tier needs; 0 while none is active.</summary>
    public int ActivatedCount { get; set; }

    public int MaxCount { get; set; }

    /// <summary>What each tier needs, ascending.</summary>
    public List<int> ActiveCounts { get; set; } = [];

    public List<int> CharacterIds { get; } = [];

    /// <summary>Copies of one hero count once.</summary>
    public void IncreaseCount(int characterId)
    {
        if (CharacterIds.Contains(characterId)) return;
        CharacterIds.Add(characterId);
        Count++;
    }

    public void SetCount(int count) => Count = count;
}
