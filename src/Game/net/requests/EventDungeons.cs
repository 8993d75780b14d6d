using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetEventBossDungeonRequest : HttpResponse { public int eventType, subId; }

public class GetEventBossDungeonResponse : HttpResponse
{
    public ServerEventBossDungeon? eventBossDungeon;
    public int eventType, subId;
}

public class StartEventBossDungeonRequest : HttpResponse { public int difficulty, eventType, subId; }

public class StartEventBossDungeonResponse : HttpResponse
{
    public int difficulty, dungeonId;
    public ServerStageBattle? stageBattle;
    public int subId;
}

public class FinishEventBossDungeonRequest : HttpResponse
{
    public string token = "";
    public int difficulty, eventType, subId;
}

public class FinishEventBossDungeonResponse : HttpResponse
{
    public int difficulty;
    public ServerEventBossDungeon? eventBossDungeon;
}
