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
    private StartStageBattleResponseHandler() : base((scene, answer) => scene.OnStartStageBattle(answer)) { }

    protected override void Succeed(StartStageBattleResponse answer, IServerResponseObserver? scene)
    {
        // Call the base method first, because it restores the difficulty of an interrupted battle, which is logged below.
        base.Succeed(answer, scene);
        AnalyticsManager.Instance.LogStageStart(
            answer.stageBattle?.sceneId ?? 0, ClientLocalDataStore.Instance.SelectedWorldDifficulty, answer.isContinue, answer.isRetry);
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
    private ClearStageBattleResponseHandler() : base((battle, answer) => battle.OnClearStageBattle(answer)) { }

    protected override void Succeed(ClearStageBattleResponse answer, IServerBattleResponseObserver? battle)
    {
        var analytics = AnalyticsManager.Instance;
        if (answer.isClear) analytics.LogStageClear(answer.clearedSceneId, answer.worldDifficulty, answer.mode);
        else analytics.LogStageFail(answer.clearedSceneId, answer.worldDifficulty, answer.mode);
        base.Succeed(answer, battle);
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
    private SweepStageBattleResponseHandler() : base((lobby, answer) => lobby.OnSweepStageBattle(answer)) { }

    protected override void Succeed(SweepStageBattleResponse answer, IServerLobbyResponseObserver? lobby)
    {
        AnalyticsManager.Instance.LogSweepStage(answer.sceneId, answer.worldDifficulty, answer.sweepCount);
        base.Succeed(answer, lobby);
    }
}

public class FinishBattleSceneStoryRequest : HttpResponse { public int storyId; }

public class FinishBattleSceneStoryResponse : HttpResponse { public ServerBattleSceneStory? story; }

public sealed class FinishBattleSceneStoryResponseHandler
    : ResponseHandler<FinishBattleSceneStoryResponseHandler, FinishBattleSceneStoryResponse, IServerBattleResponseObserver>
{
    private FinishBattleSceneStoryResponseHandler() : base((battle, answer) => battle.OnFinishBattleSceneStory(answer)) { }
}

public class RewardStageRoundRequest : HttpResponse { public int sceneId, difficulty, round; }

public class RewardStageRoundResponse : HttpResponse { public ServerStageRoundReward? stageRoundReward; }

public sealed class RewardStageRoundResponseHandler
    : ResponseHandler<RewardStageRoundResponseHandler, RewardStageRoundResponse, IServerLobbyResponseObserver>
{
    private RewardStageRoundResponseHandler() : base((lobby, answer) => lobby.OnRewardStageRound(answer)) { }
}

public class RewardStageBattleMissionRequest : HttpResponse { public int sceneId, worldDifficulty; }

public class RewardStageBattleMissionResponse : HttpResponse
{
    public List<ServerStageBattleMission> stageBattleMissions = [];
}

public sealed class RewardStageBattleMissionResponseHandler
    : ResponseHandler<RewardStageBattleMissionResponseHandler, RewardStageBattleMissionResponse, IServerLobbyResponseObserver>
{
    private RewardStageBattleMissionResponseHandler() : base((lobby, answer) => lobby.OnRewardStageBattleMission(answer)) { }
}
