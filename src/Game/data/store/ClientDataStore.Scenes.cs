/*
 * Answers lookups about battle scenes and what belongs to them from tables that Load fills. Most
 * are plain key matches that give null without a row, but the next scene, the round limit and the
 * round row take a second step or fall back to a less specific source. Difficulty is an enum in
 * some tables and an int in others, so several lookups cast it to make the key types agree.
 */
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;

namespace Karvex.Data;

/// <summary>Table lookups for battle scenes, and for their rounds, drops and conditions.</summary>
public sealed partial class ClientDataStore
{
    private Table<ClientBattleScene> battleScenes = new();
    private Table<ClientSceneBattleInfo> sceneBattleInfos = new();
    private Table<ClientStageRound> stageRounds = new();
    private Table<ClientStageDifficultyLevel> stageDifficultyLevels = new();
    private Table<ClientSceneOpen> sceneOpens = new();
    private Table<ClientSceneDrop> sceneDrops = new();
    private Table<ClientStageRoundReward> stageRoundRewards = new();
    private Table<ClientStageBattleMission> stageBattleMissions = new();
    private Table<ClientStageTwoXReward> stageTwoXRewards = new();

    public List<ClientBattleScene> GetBattleScene() => battleScenes.Rows;

    public ClientBattleScene? GetBattleScene(int sceneId) => battleScenes.First(static row => row.Id, sceneId);

    public ClientBattleScene? GetBattleSceneType(SceneType sceneType) =>
        battleScenes.First(static row => row.ESceneType, sceneType);

    public ClientBattleScene? GetBattleSceneByName(string sceneName) =>
        battleScenes.First(static row => row.SceneName, sceneName);

    /// <summary>
    /// A NextSceneId of 0 marks the end of the chain and gives null, as does an unknown id or a
    /// next id without a row. If scene 5 has NextSceneId 6, passing 5 gives the row of scene 6.
    /// </summary>
    public ClientBattleScene? GetNextBattleScene(int id) =>
        GetBattleScene(id) is { NextSceneId: not 0 and var next } ? GetBattleScene(next) : null;

    /// <summary>
    /// The difficulty arrives as an int, so the row's enum is cast within the key.
    /// </summary>
    public ClientSceneBattleInfo? GetBattleSceneInfo(SceneType sceneType, int worldDifficulty) =>
        sceneBattleInfos.First(static row => (row.ESceneType, (int)row.EDifficulty), (sceneType, worldDifficulty));

    /// <summary>
    /// Tries the row for scene type and difficulty, then the scene's own row, then the fixed limit,
    /// so the caller always gets a number. Only a missing value moves on to the next source: a
    /// stored 0 is returned as it is.
    /// </summary>
    public int GetSceneMaxRoundCount(SceneType sceneType, int worldDifficulty, int sceneId) =>
        GetBattleSceneInfo(sceneType, worldDifficulty)?.MaxRoundCount
        ?? GetBattleScene(sceneId)?.MaxRoundCount
        ?? GameFixedConfig.MAX_STAGE_ROUND;

    /// <summary>Returns the table row of a round. Runs of ten rounds use the row of normal runs if they have no row of their own.</summary>
    public ClientStageRound? GetStageRound(SceneType sceneType, int round, bool is10Round) =>
        stageRounds.First(static row => (row.ESceneType, row.Round, row.Is10RoundBool()), (sceneType, round, is10Round))
        ?? stageRounds.First(static row => (row.ESceneType, row.Round), (sceneType, round));

    public ClientStageDifficultyLevel? GetStageDifficultyLevel(int difficulty) =>
        stageDifficultyLevels.First(static row => (int)row.EWorldDifficulty, difficulty);

    public ClientSceneOpen? GetSceneOpen(int sceneId, WorldDifficulty worldDifficulty) =>
        sceneOpens.First(static row => (row.SceneId, row.WorldDifficulty), (sceneId, (int)worldDifficulty));

    /// <summary>
    /// Compares only the difficulty, so the row can belong to any scene. Use the overload with a
    /// scene id for the condition of a particular scene.
    /// </summary>
    public ClientSceneOpen? GetSceneOpen(WorldDifficulty worldDifficulty) =>
        sceneOpens.First(static row => row.WorldDifficulty, (int)worldDifficulty);

    public List<ClientSceneDrop> GetSceneDrop(int sceneId) => sceneDrops.All(static row => row.SceneId, sceneId);

    public List<ClientStageRoundReward> GetStageRoundRewardData() => stageRoundRewards.Rows;

    public List<ClientStageBattleMission> GetStageBattleMissions() => stageBattleMissions.Rows;

    public List<ClientStageBattleMission> GetStageBattleMissions(int sceneId, int worldDifficulty) =>
        stageBattleMissions.All(static row => (row.SceneId, row.Difficulty), (sceneId, worldDifficulty));

    /// <summary>
    /// All three values must match; there is no fallback to another mode or difficulty, so a
    /// combination without a row gives null.
    /// </summary>
    public ClientStageTwoXReward? GetStageTwoXReward(StageBattleMode battleMode, int sceneId, int difficulty) =>
        stageTwoXRewards.First(static row => (row.EBattleMode, row.SceneId, row.Difficulty), (battleMode, sceneId, difficulty));
}
