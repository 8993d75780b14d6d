using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>Data about the progress in stages and daily dungeons, with one record per scene, difficulty and stage mode.</summary>
public sealed partial class ServerDataStore
{
    private const int LastDifficulty = (int)WorldDifficulty.Hell5;

    public void SetBattleScenes(List<ServerBattleScene> scenes) => battleScenes = scenes;

    public ServerBattleScene? GetBattleScene(int battleMode, int sceneId, int worldDifficulty) => battleScenes.Find(
        scene => scene.mode == battleMode && scene.sceneId == sceneId && scene.worldDifficulty == worldDifficulty);

    public bool IsExistScene(ServerBattleScene scene) => GetBattleScene(scene.mode, scene.sceneId, scene.worldDifficulty) != null;

    /// <summary>
    /// Applies the result of a stage or daily dungeon. Clearing the last round in normal mode for the first time can unlock features.
    /// </summary>
    public void ChangeBattleScene(ServerBattleScene? scene)
    {
        if (scene is null or { sceneId: 0 }) return;
        var known = GetBattleScene(scene.mode, scene.sceneId, scene.worldDifficulty);
        var lastRound = GetLastRound(scene);
        if ((known == null || known.clearedRound < lastRound)
            && scene.clearedRound == lastRound && scene.mode == (int)StageBattleMode.NormalMode)
            openedContents = ClientDataStore.Instance.GetContentsOpen(scene.sceneId, (WorldDifficulty)scene.worldDifficulty);
        if (known == null)
            AnalyticsManager.Instance.LogAppEvent("ClearNewStage",
                ("Mode", scene.mode), ("Difficulty", scene.worldDifficulty), ("SceneId", scene.sceneId));
        battleScenes.Upsert(scene, static one => (one.mode, one.sceneId, one.worldDifficulty));
    }

    public List<ClientContentsOpen> OpenedContents => openedContents;

    public void RemoveOpenedContentsOpen(ContentsOpenType type) => openedContents.RemoveAll(row => row.EContentsOpenType == type);

    public void RemoveAllOpenedContentsOpen() => openedContents.Clear();

    public ServerBattleScene? GetHighStageClearScene() => Progress.Highest;

    /// <summary>Returns the stage after the highest one that the player has cleared in normal mode.</summary>
    public NextBattleSceneInfo GetNextBattleStageSceneId()
    {
        if (Progress.HighestIn(StageBattleMode.NormalMode) is not { } highest) return new() { worldDifficulty = 1, sceneId = 1 };
        if (ClientDataStore.Instance.GetBattleScene(highest.sceneId) is not { } row) return new();
        if (row.NextSceneId != 0) return new() { worldDifficulty = highest.worldDifficulty, sceneId = row.NextSceneId };
        // The last stage of the highest difficulty has no next stage, so return it again.
        return highest.worldDifficulty >= LastDifficulty
            ? new() { worldDifficulty = highest.worldDifficulty, sceneId = highest.sceneId }
            : new() { worldDifficulty = highest.worldDifficulty + 1, sceneId = 1 };
    }

    public bool IsOpenStageDifficulty(int battleMode, int worldDifficulty)
    {
        var data = ClientDataStore.Instance;
        if (data.GetSceneOpen((WorldDifficulty)worldDifficulty) is not { } open) return true;
        return Progress.IsCleared((StageBattleMode)battleMode, open.NeedSceneId, (WorldDifficulty)open.NeedWorldDifficulty);
    }

    public bool IsClearStageScene(int battleMode, int worldDifficulty, int sceneId) =>
        Progress.IsCleared((StageBattleMode)battleMode, sceneId, (WorldDifficulty)worldDifficulty);

    private StageProgress Progress => new(ClientDataStore.Instance, battleScenes);

    private static int GetLastRound(ServerBattleScene scene) =>
        CodeHelper.GetMaxRoundCount(ClientDataStore.Instance.GetBattleScene(scene.sceneId), scene.worldDifficulty);
}
