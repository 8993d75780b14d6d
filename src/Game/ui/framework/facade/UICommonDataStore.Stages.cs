/*
 * Serves stage screens from three places: Data for scene, round, mission and drop definitions,
 * State for clears, rewards and unlocks, and Local for the selected scene, type, mode and
 * difficulty. A screen typically reads the selection from Local, then passes those ids to the Data
 * and State lookups. Stage battle modes are cast to int for State but stay enums for Data.
 * SetSelectedWorldDifficulty is the only write, and GetOfflineClears is the only result that also
 * depends on the clock.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.UI;

public sealed partial class UICommonDataStore
{
    public ServerStageClearInfo GetStageClearInfo() => State.GetStageClearInfo();
    public ClientBattleScene? GetBattleScene(int sceneId) => Data.GetBattleScene(sceneId);
    public List<ClientBattleScene> GetBattleScene() => Data.GetBattleScene();
    public List<ClientSceneDrop> GetSceneDrop(int sceneId) => Data.GetSceneDrop(sceneId);
    /// <summary>
    /// Progress is keyed by mode, scene and difficulty together, so the same scene id at another
    /// difficulty is a separate lookup; null means State has no matching record.
    /// </summary>
    public ServerBattleScene? GetServerBattleScene(StageBattleMode stageBattleMode, int sceneId, int worldDifficulty) =>
        State.GetBattleScene((int)stageBattleMode, sceneId, worldDifficulty);
    public int GetSelectedWorldDifficulty() => Local.SelectedWorldDifficulty;
    /// <summary>
    /// Stores the int without checking it, and GetSceneOpen later casts such a value to
    /// WorldDifficulty, so pass one the enum defines.
    /// </summary>
    public void SetSelectedWorldDifficulty(int difficulty) => Local.SelectedWorldDifficulty = difficulty;
    public ClientSceneOpen? GetSceneOpen(int sceneId, int worldDifficulty) =>
        Data.GetSceneOpen(sceneId, (WorldDifficulty)worldDifficulty);
    public int GetSelectedSceneId() => Local.SelectedSceneId;
    public SceneType GetSelectedSceneType() => Local.SelectedSceneType;
    public StageBattleMode GetStageBattleMode() => Local.StageBattleMode;
    public List<ClientStageRoundReward> GetStageRoundRewardData() => Data.GetStageRoundRewardData();
    public List<ServerStageRoundReward> GetServerStageRoundReward() => State.GetServerStageRoundReward();
    public bool CheckStageRoundReward(int sceneId, int selectedWorldDifficulty) =>
        State.CheckStageRoundReward(sceneId, selectedWorldDifficulty);
    /// <summary>
    /// Asks about a whole difficulty, unlike CheckStageRoundReward, which asks about one scene.
    /// </summary>
    public bool CheckStageRoundRewardDifficulty(int worldDifficulty) => State.CanRewardStageRound(worldDifficulty);
    public List<ClientStageBattleMission> GetStageBattleMissionData(int sceneId, int worldDifficulty) =>
        Data.GetStageBattleMissions(sceneId, worldDifficulty);
    public List<ServerStageBattleMission> GetServerStageBattleMissions(int sceneId, int worldDifficulty) =>
        State.GetStageBattleMissions(sceneId, worldDifficulty);
    /// <summary>
    /// Takes no scene or difficulty, so the result is whatever State currently holds as new, and it
    /// contains server records despite the Data suffix.
    /// </summary>
    public List<ServerStageBattleMission> GetNewStageBattleMissionData() => State.GetNewStageBattleMissions();
    public bool CheckStageBattleMissionAlarm(int sceneId, int worldDifficulty) =>
        State.CheckStageBattleMissionAlarm(sceneId, worldDifficulty);
    public bool CheckStageBattleMissionAlarmDifficulty(int worldDifficulty) =>
        State.CheckStageBattleMissionAlarmDifficulty(worldDifficulty);
    /// <summary>
    /// Fixes is10Round to false, so callers of this method cannot request the other variant.
    /// </summary>
    public ClientStageRound? GetStageRound(SceneType stage, int round) => Data.GetStageRound(stage, round, is10Round: false);
    public ClientStageTwoXReward? GetStageTwoXReward(StageBattleMode battleMode, int sceneId, int difficulty) =>
        Data.GetStageTwoXReward(battleMode, sceneId, difficulty);
    /// <summary>
    /// The argument order is type, difficulty, scene; the two ints can be swapped without a compile
    /// error.
    /// </summary>
    public int GetSceneMaxRoundCount(SceneType sceneType, int worldDifficulty, int sceneId) =>
        Data.GetSceneMaxRoundCount(sceneType, worldDifficulty, sceneId);
    public ServerBattleScene? GetHighStageClearScene() => State.GetHighStageClearScene();
    /// <summary>
    /// Combines the definitions, the current account, the stage and the present UTC time on each
    /// call. Two calls can therefore differ as time passes, so compute once and reuse the result
    /// when a display and a claim must agree.
    /// </summary>
    public OfflineClears GetOfflineClears(ClientBattleScene stage) => OfflineClears.Of(Data, State.GetAccount(), stage, CodeHelper.UtcNow);
    public NextBattleSceneInfo GetNextBattleStageSceneId() => State.GetNextBattleStageSceneId();
    public bool IsOpenStageDifficulty(StageBattleMode battleMode, int worldDifficulty) =>
        State.IsOpenStageDifficulty((int)battleMode, worldDifficulty);
    /// <summary>
    /// Difficulty comes before scene id here, the reverse of GetServerBattleScene, and both are
    /// ints, so check the order when copying a call.
    /// </summary>
    public bool IsStageClear(StageBattleMode battleMode, int worldDifficulty, int sceneId) =>
        State.IsClearStageScene((int)battleMode, worldDifficulty, sceneId);
    public ClientStageShopProduct? GetStageShopProduct(int itemId) => Data.GetStageShopProduct(itemId);
    public List<ClientBattleRoulette> GetBattleRouletteData() => Data.GetBattleRouletteData();
    public List<ClientBattleItem> GetBattleItemData() => Data.GetBattleItems();
}
