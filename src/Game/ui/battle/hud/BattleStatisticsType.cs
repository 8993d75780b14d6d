namespace Karvex.UI;

/// <summary>The statistics that the list of units can show. The names are also the text keys of the tabs.</summary>
public enum BattleStatisticsType
{
    BattleStatisticsType_Attack = 1,
    BattleStatisticsType_Taken = 2,
    BattleStatisticsType_Heal = 3,
}
