/*
 * Carries the life of a stage battle: starting, clearing or failing, sweeping, finishing a story,
 * and claiming round and mission rewards. Starting is answered to an IServerResponseObserver,
 * clearing and stories to the battle observer, the rest to the lobby observer. Start, clear and
 * sweep also send analytics events, but in a different order: start logs after the common handling
 * because it reads state restored there, while clear and sweep take their values from the response
 * and log first.
 */
using Karvex.Global;
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class StartStageBattleRequest : HttpResponse
{
    public int sceneId;
    public string token = "";
    public int presetId;
    public bool isContinue, isRetry;
    public int battlePower, battleMode;
}

public class StartStageBattleResponse : HttpResponse
{
    public ServerAccount? account;
    public ServerStageBattle? stageBattle;
    public int presetId, battleMode;
    public bool isContinue, isRetry;
}

public sealed class StartStageBattleResponseHandler
    : TypedResponseHandler<StartStageBattleResponseHandler, StartStageBattleResponse, IServerResponseObserver>
{
    private StartStageBattleResponseHandler() : base((scene, response) => scene.OnStartStageBattle(response)) { }

    protected override void Succeed(StartStageBattleResponse response, IServerResponseObserver? scene)
    {
        // Call the base method first, because it restores the difficulty of an interrupted battle, which is logged below.
        base.Succeed(response, scene);
        // A response without stageBattle is logged with scene id 0. The response has no difficulty
        // field, so the value comes from the local data store; moving this call above base.Succeed
        // could log a difficulty that hasn't been restored yet.
        AnalyticsManager.Instance.LogStageStart(
            response.stageBattle?.sceneId ?? 0, ClientLocalDataStore.Instance.SelectedWorldDifficulty, response.isContinue, response.isRetry);
    }
}

public class ClearStageBattleRequest : HttpResponse
{
    public int sceneId;
    public string token = "";
    public int worldDifficulty, mode, killMonsterCount, clearedRound;
    public bool isClear;
    public List<int> clearedBattleMissionOrders = [];
    public int presetId;
}

public class ClearStageBattleResponse : HttpResponse
{
    public ServerAccount? account;
    /// <summary>
    /// The analytics events use clearedSceneId, not sceneId, so keep the two apart when reading
    /// this response.
    /// </summary>
    public int sceneId, worldDifficulty, mode, clearedSceneId, gold, changedDifficulty;
    public ServerBattleScene? battleScene;
    public bool isClear;
    public List<ServerStageBattleMission> stageBattleMissions = [];
    public int prevAccountLevel;
    public List<ServerStageRoundReward> stageRoundRewards = [];
}

public sealed class ClearStageBattleResponseHandler
    : ResponseHandler<ClearStageBattleResponseHandler, ClearStageBattleResponse, IServerBattleResponseObserver>
{
    private ClearStageBattleResponseHandler() : base((battle, response) => battle.OnClearStageBattle(response)) { }

    protected override void Succeed(ClearStageBattleResponse response, IServerBattleResponseObserver? battle)
    {
        // Logging comes before the common handling, so the event is sent even if base.Succeed
        // throws, and it holds the values as they arrived.
        var analytics = AnalyticsManager.Instance;
        // isClear chooses between two events with the same three arguments, and both paths go on
        // to base.Succeed: a lost battle is still a successful request. False is the default, so a
        // response that doesn't set the flag counts as a failed stage.
        if (response.isClear) analytics.LogStageClear(response.clearedSceneId, response.worldDifficulty, response.mode);
        else analytics.LogStageFail(response.clearedSceneId, response.worldDifficulty, response.mode);
        base.Succeed(response, battle);
    }
}

public class SweepStageBattleRequest : HttpResponse
{
    public int sceneId, worldDifficulty, sweepCount, presetId;
}

public class SweepStageBattleResponse : HttpResponse { public int sceneId, worldDifficulty, sweepCount; }

public sealed class SweepStageBattleResponseHandler
    : ResponseHandler<SweepStageBattleResponseHandler, SweepStageBattleResponse, IServerLobbyResponseObserver>
{
    private SweepStageBattleResponseHandler() : base((lobby, response) => lobby.OnSweepStageBattle(response)) { }

    protected override void Succeed(SweepStageBattleResponse response, IServerLobbyResponseObserver? lobby)
    {
        // Sends one event for the whole sweep: a sweepCount of 5 gives one event with the value 5,
        // not five events.
        AnalyticsManager.Instance.LogSweepStage(response.sceneId, response.worldDifficulty, response.sweepCount);
        base.Succeed(response, lobby);
    }
}

public class FinishBattleSceneStoryRequest : HttpResponse { public int storyId; }

public class FinishBattleSceneStoryResponse : HttpResponse { public ServerBattleSceneStory? story; }

public sealed class FinishBattleSceneStoryResponseHandler
    : ResponseHandler<FinishBattleSceneStoryResponseHandler, FinishBattleSceneStoryResponse, IServerBattleResponseObserver>
{
    private FinishBattleSceneStoryResponseHandler() : base((battle, response) => battle.OnFinishBattleSceneStory(response)) { }
}

public class RewardStageRoundRequest : HttpResponse { public int sceneId, difficulty, round; }

public class RewardStageRoundResponse : HttpResponse { public ServerStageRoundReward? stageRoundReward; }

public sealed class RewardStageRoundResponseHandler
    : ResponseHandler<RewardStageRoundResponseHandler, RewardStageRoundResponse, IServerLobbyResponseObserver>
{
    private RewardStageRoundResponseHandler() : base((lobby, response) => lobby.OnRewardStageRound(response)) { }
}

/// <summary>
/// Names a scene and a difficulty but no mission, so one request covers the stage as a whole, and
/// the response returns its missions as a list.
/// </summary>
public class RewardStageBattleMissionRequest : HttpResponse { public int sceneId, worldDifficulty; }

public class RewardStageBattleMissionResponse : HttpResponse
{
    public List<ServerStageBattleMission> stageBattleMissions = [];
}

public sealed class RewardStageBattleMissionResponseHandler
    : ResponseHandler<RewardStageBattleMissionResponseHandler, RewardStageBattleMissionResponse, IServerLobbyResponseObserver>
{
    private RewardStageBattleMissionResponseHandler() : base((lobby, response) => lobby.OnRewardStageBattleMission(response)) { }
}
