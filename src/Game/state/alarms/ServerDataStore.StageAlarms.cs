using Karvex.Data;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The notification dots for unclaimed stage rewards, and the game features (called contents in the code) that stages unlock.</summary>
public sealed partial class ServerDataStore
{
    public bool CanRewardStageRound() => battleScenes.Exists(CanRewardStageRound);

    /// <param name="difficulty">The world difficulty.</param>
    public bool CanRewardStageRound(int difficulty) =>
        battleScenes.Exists(scene => scene.worldDifficulty == difficulty && CanRewardStageRound(scene));

    /// <summary>Whether a round reward of the stage can be claimed. Only normal mode has these rewards.</summary>
    public bool CanRewardStageRound(ServerBattleScene scene) =>
        scene.mode == (int)StageBattleMode.NormalMode && scene.sceneId != GameFixedConfig.TUTORIAL_SCENE_ID
        && GameFixedConfig.STAGE_REWARD_ROUNDS.Any(round =>
            round <= scene.clearedRound && !IsStageRoundRewarded(scene.sceneId, scene.worldDifficulty, round));

    public bool CheckStageRoundReward(int sceneId, int selectedWorldDifficulty) =>
        GetBattleScene((int)StageBattleMode.NormalMode, sceneId, selectedWorldDifficulty) is { } scene && CanRewardStageRound(scene);

    public bool CheckStageBattleMissionAlarm() =>
        battleScenes.Exists(scene => CheckStageBattleMissionAlarm(scene.sceneId, scene.worldDifficulty));

    public bool CheckStageBattleMissionAlarmDifficulty(int difficulty) => battleScenes.Exists(
        scene => scene.worldDifficulty == difficulty && CheckStageBattleMissionAlarm(scene.sceneId, scene.worldDifficulty));

    public bool CheckStageBattleMissionAlarm(int sceneId, int worldDifficulty)
    {
        var missions = GetStageBattleMissions(sceneId, worldDifficulty);
        return missions.Count(mission => mission.rewarded) < missions.Count(mission => mission.succeed);
    }

    /// <param name="desc">Tells which stage must be cleared. Empty if it has been cleared or if none is required.</param>
    public bool CheckContentsOpen(ContentsOpenType contentsOpenType, out string desc)
    {
        desc = "";
        var data = ClientDataStore.Instance;
        if (contentsOpenType == ContentsOpenType.None || data.GetContentsOpen(contentsOpenType) is not { } open) return true;
        if (data.GetBattleScene(open.SceneId) is not { } row) return false;
        if (Progress.IsCleared(StageBattleMode.NormalMode, open.SceneId, open.EDifficulty)) return true;
        desc = string.Format(
            TextManagerExtension.GetText("SceneOpen_Desc"), TextManagerExtension.GetText(row.NameKey), open.EDifficulty.GetText());
        return Progress.IsOpen(open, tutorialProgresses);
    }
}
