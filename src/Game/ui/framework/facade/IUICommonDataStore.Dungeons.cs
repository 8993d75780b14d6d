/*
 * Gives windows both the design rows (Client types) and the player's records (Server types) of
 * several battle modes. The selected tower floor is kept behind the interface, so one window can
 * set it and another can read it. Nullable results need a check before use, while non-nullable
 * ones such as GetTrialDungeon are declared to be present.
 */
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Gives access to the dungeons (daily, alchemist's, event and trial), the tower, the battleground and dispatched heroes.</summary>
public partial interface IUICommonDataStore
{
    List<ServerDailyDungeon> GetDailyDungeon();
    ServerDailyDungeon? GetDailyDungeon(DailyDungeonType dailyDungeonType);
    /// <summary>
    /// Can be read but not set here, unlike the tower floor.
    /// </summary>
    DailyDungeonType GetSelectedDailyDungeonType();
    void ChangeStageDifficulty(int selectedDifficulty);
    List<ClientInfiniteTower> GetInfiniteTowerData();
    ServerInfiniteTower GetInfiniteTower();
    int GetSelectedInfiniteTowerFloor();
    void SetSelectedInfiniteTowerFloor(int selectedFloorId);
    ServerBattleGround? GetBattleGround();
    int GetLastBattleGroundScore();
    int GetPrevBattleGroundBestScore();
    ServerBattleGroundRankingInfo? GetBattleGroundRankingInfo();
    ServerPrevBattleGroundRanking? GetPrevBattleGroundRanking();
    List<ClientRankingReward> GetBattleGroundRankingReward();
    List<ClientAlchemistNode> GetAlchemistNodeData();
    ClientAlchemistNode? GetAlchemistNodeData(int id);
    ClientAlchemistNode? GetAlchemistNodeData(int id, AlchemistDifficultyType difficulty);
    ServerAlchemistDungeon GetAlchemistDungeon();
    List<ServerAlchemistDungeonBuff> GetAlchemistDungeonBuffs();
    List<ClientAlchemistDungeonBuff> GetAlchemistDungeonBuffData();
    List<ServerAlchemistDungeonDrawnBuff> GetAlchemistDungeonDrawnBuffs();
    List<ClientEventBossDungeon> GetEventBossDungeonData();
    /// <summary>
    /// Returns a list even for one id, so a caller has to handle zero, one or several rows.
    /// </summary>
    List<ClientEventBossDungeon> GetEventBossDungeonData(int id);
    ServerEventBossDungeon GetEventBossDungeon(int eventId);
    List<ClientTrialDungeon> GetTrialDungeonData();
    ClientTrialDungeon? GetTrialDungeonData(int id);
    ServerTrialDungeon GetTrialDungeon();
    ServerDispatch? GetServerDispatch();
    List<ServerDispatchCharacter> GetDispatchCharacters();
    ClientDispatch? GetDispatchData(int level);
    List<ClientDispatchBoxReward> GetDispatchBoxRewards();
}
