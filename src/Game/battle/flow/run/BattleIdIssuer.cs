using Karvex.Misc;

namespace Karvex.Battle;

public enum BattleIDCategory
{
    /// <summary>The ids of units. Heroes, enemies and summoned units share one counter.</summary>
    Character = 0,

    BattleCharacter = 1,
    BattleItem = 2,
    Pet = 3,
}

/// <summary>Issues ids for the units and items in a battle, starting at 1 in each battle scene.</summary>
public sealed class BattleIdIssuer : Singleton<BattleIdIssuer>
{
    private readonly Dictionary<BattleIDCategory, int> lastIds = [];

    private BattleIdIssuer() { }

    public int IssueId(BattleIDCategory category) => lastIds[category] = lastIds.GetValueOrDefault(category) + 1;

    public void ClearAll() => lastIds.Clear();

    public void Clear(BattleIDCategory category) => lastIds.Remove(category);
}
