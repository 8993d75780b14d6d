/*
 * Defines the messages for loading, starting and finishing trial dungeons, and the handlers that
 * pass each response to an observer. Loading and starting are answered in the lobby, but finishing
 * is answered in the battle, so the observer type changes between them. Each handler gives its
 * base class one callback, and its private constructor keeps other code from creating a handler
 * with `new`.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetTrialDungeonRequest : HttpResponse;

public class GetTrialDungeonResponse : HttpResponse
{
    public ServerTrialDungeon? trialDungeon;
    public List<ServerTrialInfo> trialInfos = [];
    public List<ServerBattleSquad> battleFormations = [];
}

public sealed class GetTrialDungeonResponseHandler
    : ResponseHandler<GetTrialDungeonResponseHandler, GetTrialDungeonResponse, IServerLobbyResponseObserver>
{
    private GetTrialDungeonResponseHandler() : base((lobby, response) => lobby.OnGetTrialDungeon(response)) { }
}

public class StartTrialDungeonDungeonRequest : HttpResponse { public int presetId; }

public class StartTrialDungeonDungeonResponse : HttpResponse
{
    public int battleId;
    public ServerStageBattle? stageBattle;
    public ServerBattleModePreset? battleModePreset;
}

/// <summary>
/// Derives from `TypedResponseHandler`, unlike the other two handlers here, although its type
/// arguments follow the same pattern.
/// </summary>
public sealed class StartTrialDungeonDungeonResponseHandler
    : TypedResponseHandler<StartTrialDungeonDungeonResponseHandler, StartTrialDungeonDungeonResponse, IServerLobbyResponseObserver>
{
    private StartTrialDungeonDungeonResponseHandler() : base((lobby, response) => lobby.OnStartTrialDungeonDungeon(response)) { }
}

public class FinishTrialDungeonRequest : HttpResponse
{
    public int presetId;
    public string token = "";
}

public class FinishTrialDungeonResponse : HttpResponse { public ServerTrialDungeon? trialDungeon; }

public sealed class FinishTrialDungeonResponseHandler
    : ResponseHandler<FinishTrialDungeonResponseHandler, FinishTrialDungeonResponse, IServerBattleResponseObserver>
{
    private FinishTrialDungeonResponseHandler() : base((battle, response) => battle.OnFinishTrialDungeonDungeon(response)) { }
}
