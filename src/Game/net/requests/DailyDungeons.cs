using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetDailyDungeonRequest : HttpResponse;

public class GetDailyDungeonResponse : HttpResponse
{
    public List<ServerDailyDungeon> dailyDungeon = [];
    public List<ServerAdvertisementReward> advertisementRewards = [];
    public SavedFormation? formation;
}

public class StartDailyDungeonRequest : HttpResponse { public int dungeonType, difficulty, presetId; }

public class StartDailyDungeonResponse : HttpResponse
{
    public ServerStageBattle? stageBattle;
    public int presetBattleMode, presetId;
}

public class ClearDailyDungeonRequest : HttpRequest
{
    public int sceneId;
    public string token = "";
    public int difficulty;
}

public class ClearDailyDungeonResponse : HttpResponse
{
    public ServerAccount? account;
    public int sceneId, gold;
    public ServerBattleScene? battleScene;
    public ServerDailyDungeon? dailyDungeon;
    public bool isClearNewDifficulty;
}

public class SweepDailyDungeonRequest : HttpResponse { public int sceneId, difficulty; }

public class SweepDailyDungeonResponse : HttpResponse { public ServerDailyDungeon? dailyDungeon; }

public class GetDailyDungeonFormationRequest : HttpResponse { public int dungeonType; }

public class GetDailyDungeonFormationResponse : HttpResponse
{
    public SavedFormation? formation;
    public int dungeonType;
}
