/*
 * Defines the messages for reading, starting and finishing an event boss dungeon. The requests
 * identify the dungeon by eventType and subId, and a battle also by its difficulty. The handlers
 * forward the first two responses to the lobby observer and the finish to the battle observer.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetEventBossDungeonRequest : HttpResponse { public int eventType, subId; }

public class GetEventBossDungeonResponse : HttpResponse
{
    public ServerEventBossDungeon? eventBossDungeon;
    public int eventType, subId;
}

public sealed class GetEventBossDungeonResponseHandler
    : TypedResponseHandler<GetEventBossDungeonResponseHandler, GetEventBossDungeonResponse, IServerLobbyResponseObserver>
{
    private GetEventBossDungeonResponseHandler() : base((lobby, response) => lobby.OnGetEventBossDungeon(response)) { }
}

public class StartEventBossDungeonRequest : HttpResponse { public int difficulty, eventType, subId; }

/// <summary>
/// Repeats difficulty and subId, but not eventType. A receiver that needs the type later, for
/// example for FinishEventBossDungeonRequest, has to keep it from its own request.
/// </summary>
public class StartEventBossDungeonResponse : HttpResponse
{
    public int difficulty, dungeonId;
    public ServerStageBattle? stageBattle;
    public int subId;
}

public sealed class StartEventBossDungeonResponseHandler
    : TypedResponseHandler<StartEventBossDungeonResponseHandler, StartEventBossDungeonResponse, IServerLobbyResponseObserver>
{
    private StartEventBossDungeonResponseHandler() : base((lobby, response) => lobby.OnStartEventBossDungeon(response)) { }
}

public class FinishEventBossDungeonRequest : HttpResponse
{
    public string token = "";
    public int difficulty, eventType, subId;
}

/// <summary>
/// Of the values that identify the battle, only the difficulty comes back. The updated dungeon is
/// in eventBossDungeon, which can be null.
/// </summary>
public class FinishEventBossDungeonResponse : HttpResponse
{
    public int difficulty;
    public ServerEventBossDungeon? eventBossDungeon;
}

public sealed class FinishEventBossDungeonResponseHandler
    : ResponseHandler<FinishEventBossDungeonResponseHandler, FinishEventBossDungeonResponse, IServerBattleResponseObserver>
{
    private FinishEventBossDungeonResponseHandler() : base((battle, response) => battle.OnFinishEventBossDungeon(response)) { }
}
