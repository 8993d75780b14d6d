namespace Karvex.Misc;

/// <summary>The messages of the banner that appears before and after rounds.</summary>
public enum BattleUIState
{
    Start = 0,
    Victory = 1,
    Fail = 2,
    StartBattleGroundRound = 3,
    StartStageRound = 4,
    StartNormalStage = 5,
    StartInfiniteTower = 6,
    StartGuildRaidBoss = 7,
    StartDailyDungeon = 8,
    PvPTotalWarRoundWin = 9,
    PvPTotalWarRoundLose = 10,
    PvPTotalWarRoundStart = 11,
}
