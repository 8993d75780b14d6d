using Karvex.Misc;

namespace Karvex.Battle;

public enum BattleIDCategory
{
    /// <summary>Every unit of a battle: heroes, enemies and summoned ones share one count.</summary>
    Character = 0,

    BattleCharacter = 1,
    BattleItem = 2,
    Pet = 3,
}

/// <summary>Counts the ids of a battle from 1; each battle scene starts anew.</summary>
public sealed class BattleIdIssuer : Singleton<BattleIdIssuer>
{
    private readonly Dictionary<BattleIDCategory, int> lastIds = [];

    private BattleIdIssuer() { }

    public int IssueId(BattleIDCategory category) => lastIds[category] = lastIds.GetValueOrDefault(category) + 1;

    public void ClearAll() => lastIds.Clear();

    public void Clear(BattleIDCategory category) => lastIds.Remove(category);
}
