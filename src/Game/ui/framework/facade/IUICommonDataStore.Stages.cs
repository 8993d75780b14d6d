/*
 * Identifies progress by scene id, difficulty and sometimes battle mode, so the same scene can
 * have a separate record at another difficulty. The selected difficulty can be set here, while the
 * selected scene id, scene type and battle mode can only be read. Client types hold the design of
 * stages and rewards, and Server types hold what the player has reached or claimed.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

/// <summary>Tells which stages are cleared or unlocked, and which of their rewards can still be claimed.</summary>
public partial interface IUICommonDataStore
{
    ServerStageClearInfo GetStageClearInfo();
    ClientBattleScene? GetBattleScene(int sceneId);
    List<ClientBattleScene> GetBattleScene();
    List<ClientSceneDrop> GetSceneDrop(int sceneId);
    /// <summary>
    /// Passes the scene id before the difficulty, whereas IsStageClear wants the difficulty first:
    /// scene 12 at difficulty 2 is (mode, 12, 2) here and (mode, 2, 12) there.
    /// </summary>
    ServerBattleScene? GetServerBattleScene(StageBattleMode stageBattleMode, int sceneId, int worldDifficulty);
    int GetSelectedWorldDifficulty();
    void SetSelectedWorldDifficulty(int difficulty);
    ClientSceneOpen? GetSceneOpen(int sceneId, int worldDifficulty);
    int GetSelectedSceneId();
    SceneType GetSelectedSceneType();
    StageBattleMode GetStageBattleMode();
    List<ClientStageRoundReward> GetStageRoundRewardData();
    List<ServerStageRoundReward> GetServerStageRoundReward();
    bool CheckStageRoundReward(int sceneId, int selectedWorldDifficulty);
    /// <summary>
    /// Asks about a whole difficulty, while CheckStageRoundReward asks about one scene in it.
    /// </summary>
    bool CheckStageRoundRewardDifficulty(int worldDifficulty);
    List<ClientStageBattleMission> GetStageBattleMissionData(int sceneId, int worldDifficulty);
    List<ServerStageBattleMission> GetServerStageBattleMissions(int sceneId, int worldDifficulty);
    List<ServerStageBattleMission> GetNewStageBattleMissionData();
    bool CheckStageBattleMissionAlarm(int sceneId, int worldDifficulty);
    bool CheckStageBattleMissionAlarmDifficulty(int worldDifficulty);
    ClientStageRound? GetStageRound(SceneType stage, int round);
    ClientStageTwoXReward? GetStageTwoXReward(StageBattleMode battleMode, int sceneId, int difficulty);
    /// <summary>
    /// Puts the difficulty before the scene id, as IsStageClear does.
    /// </summary>
    int GetSceneMaxRoundCount(SceneType sceneType, int worldDifficulty, int sceneId);
    ServerBattleScene? GetHighStageClearScene();

    /// <summary>Returns the number and the cost of the offline clears that the player can claim now.</summary>
    OfflineClears GetOfflineClears(ClientBattleScene stage);
    NextBattleSceneInfo GetNextBattleStageSceneId();
    bool IsOpenStageDifficulty(StageBattleMode battleMode, int worldDifficulty);
    bool IsStageClear(StageBattleMode battleMode, int worldDifficulty, int sceneId);
    ClientStageShopProduct? GetStageShopProduct(int itemId);
    List<ClientBattleRoulette> GetBattleRouletteData();
    List<ClientBattleItem> GetBattleItemData();
}
