namespace Karvex.UI;

/// <summary>What the list of a battle's units tells. The names are also the keys of the tabs' texts.</summary>
public enum BattleStatisticsType
{
    BattleStatisticsType_Attack = 1,
    BattleStatisticsType_Taken = 2,
    BattleStatisticsType_Heal = 3,
}
