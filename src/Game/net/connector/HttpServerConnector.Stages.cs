/*
 * Sends the requests of a stage battle from its start to its rewards. StartStageBattle goes
 * through StartBattle, which can first ask about an interrupted battle or send an old report. The
 * other methods call Send directly. ClearStageBattle later returns the token held by the
 * ServerStageBattle that its caller passes in.
 */
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    /// <summary>
    /// Takes the preset and battle mode from the local store at the moment of the call. They are
    /// written to JSON before any question or wait, so a later change of the selection doesn't
    /// affect this start.
    /// </summary>
    public void StartStageBattle(int sceneId, bool isContinue, bool isRetry)
    {
        var choices = ClientLocalDataStore.Instance;
        // Uses the same preset id as the request below, so that the battle power describes the
        // squad that is sent.
        var squad = ServerDataStore.Instance.GetBattleSquadPresetId(choices.LastSelectedPresetId);
        // StartBattle sets BeginsBattle, which makes FindEntry fetch the entry id just before
        // sending. If trySendReport returns true, this start isn't sent.
        StartBattle("/battle/startStageBattle", new StartStageBattleRequest
        {
            sceneId = sceneId,
            presetId = choices.LastSelectedPresetId,
            isContinue = isContinue,
            isRetry = isRetry,
            battlePower = CodeHelper.GetBattlePower(squad),
            battleMode = (int)choices.LastPresetBattleMode,
        }, StartStageBattleResponseHandler.Instance);
    }

    /// <summary>
    /// Reports defeats as well, with isClear false. If a readable answer has isSuccess false,
    /// onFailed runs before onServerRespond and the response handler.
    /// </summary>
    public void ClearStageBattle(
        ServerStageBattle stageBattle, StageBattleMode battleMode, bool isClear, int worldDifficulty, int clearedRound,
        int killMonsterCount, List<int> battleMissionOrders, int presetId, Action? onFailed = null) =>
        Send("/battle/clearStageBattle", new ClearStageBattleRequest
        {
            sceneId = stageBattle.sceneId,
            token = stageBattle.token,
            worldDifficulty = worldDifficulty,
            mode = (int)battleMode,
            killMonsterCount = killMonsterCount,
            clearedRound = clearedRound,
            isClear = isClear,
            clearedBattleMissionOrders = battleMissionOrders,
            presetId = presetId,
        }, ClearStageBattleResponseHandler.Instance, onFailed);

    /// <summary>
    /// Uses Send instead of StartBattle, so neither tryAskForRun nor trySendReport is called before
    /// a sweep.
    /// </summary>
    public void SweepStageBattle(int sceneId, int worldDifficulty, int sweepCount, int presetId) =>
        Send("/battle/sweepStageBattle", new SweepStageBattleRequest
        {
            sceneId = sceneId,
            worldDifficulty = worldDifficulty,
            sweepCount = sweepCount,
            presetId = presetId,
        }, SweepStageBattleResponseHandler.Instance);

    public void FinishBattleSceneDialog(int storyId) =>
        Send("/battle/finishBattleSceneStory",
            new FinishBattleSceneStoryRequest { storyId = storyId },
            FinishBattleSceneStoryResponseHandler.Instance);

    public void RewardStageRound(int sceneId, int difficulty, int round) =>
        Send("/lobby/rewardStageRound",
            new RewardStageRoundRequest { sceneId = sceneId, difficulty = difficulty, round = round },
            RewardStageRoundResponseHandler.Instance);

    public void RewardStageBattleMission(int sceneId, int worldDifficulty) =>
        Send("/lobby/rewardStageBattleMission",
            new RewardStageBattleMissionRequest { sceneId = sceneId, worldDifficulty = worldDifficulty },
            RewardStageBattleMissionResponseHandler.Instance);
}
