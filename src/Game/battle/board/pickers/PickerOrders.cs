/*
 * Selects whether target searches sort descending (0) or ascending (1).
 */
namespace Karvex.Battle;

public enum BattleDistanceType
{
    Farthest = 0,
    Closest = 1,
}

public enum BattleHPRateType
{
    Highest = 0,
    Lowest = 1,
}
