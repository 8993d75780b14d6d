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

public class SweepStageBattleRequest : HttpResponse
{
    public int sceneId, worldDifficulty, sweepCount, presetId;
}

public class SweepStageBattleResponse : HttpResponse { public int sceneId, worldDifficulty, sweepCount; }

public class FinishBattleSceneStoryRequest : HttpResponse { public int storyId; }

public class FinishBattleSceneStoryResponse : HttpResponse { public ServerBattleSceneStory? story; }

public class RewardStageRoundRequest : HttpResponse { public int sceneId, difficulty, round; }

public class RewardStageRoundResponse : HttpResponse { public ServerStageRoundReward? stageRoundReward; }

public class RewardStageBattleMissionRequest : HttpResponse { public int sceneId, worldDifficulty; }

public class RewardStageBattleMissionResponse : HttpResponse
{
    public List<ServerStageBattleMission> stageBattleMissions = [];
}
