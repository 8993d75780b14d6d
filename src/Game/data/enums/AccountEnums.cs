/*
 * Classifies mastery nodes and account titles, whose table rows turn their text cells into these
 * values.
 */
namespace Karvex.Data.Client;

public enum MasteryCategory
{
    None = 0,
    Attack = 1,
    Defence = 2,
    Utility = 3,
}

public enum MasteryEffectType
{
    None = 0,
    IncreaseStartBattleGold = 1,
    IncreaseStageClearGold = 2,
}

public enum AccountTitleCategory
{
    None = 0,
    Battle = 1,
    Account = 2,
    Collect = 3,
}
