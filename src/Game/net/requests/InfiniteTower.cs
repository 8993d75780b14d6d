/*
 * Carries a run in the infinite tower, with a different observer for each stage. Reading the state
 * goes to the lobby observer, starting goes to the general IServerResponseObserver, and finishing
 * goes to the battle observer. The tower's state comes with the first and last replies, and the
 * start reply has the battle to play instead.
 */
using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetInfiniteTowerRequest : HttpResponse;

public class GetInfiniteTowerResponse : HttpResponse
{
    public ServerInfiniteTower? infiniteTower;
    /// <summary>
    /// Null if the response brings no formation, so the lobby needs a fallback.
    /// </summary>
    public SavedFormation? formation;
}

public sealed class GetInfiniteTowerResponseHandler
    : ResponseHandler<GetInfiniteTowerResponseHandler, GetInfiniteTowerResponse, IServerLobbyResponseObserver>
{
    private GetInfiniteTowerResponseHandler() : base((lobby, response) => lobby.OnGetInfiniteTower(response)) { }
}

public class StartInfiniteTowerRequest : HttpResponse { public int presetId; }

public class StartInfiniteTowerResponse : HttpResponse
{
    /// <summary>
    /// The floor comes from the server, as the request names only the preset.
    /// </summary>
    public int battleFloor, presetId;
    public ServerStageBattle? stageBattle;
}

public sealed class StartInfiniteTowerResponseHandler
    : TypedResponseHandler<StartInfiniteTowerResponseHandler, StartInfiniteTowerResponse, IServerResponseObserver>
{
    private StartInfiniteTowerResponseHandler() : base((scene, response) => scene.OnStartInfiniteTower(response)) { }
}

public class FinishInfiniteTowerRequest : HttpResponse;

/// <summary>
/// The tower's state after the run, to replace the copy from before the battle.
/// </summary>
public class FinishInfiniteTowerResponse : HttpResponse { public ServerInfiniteTower? infiniteTower; }

public sealed class FinishInfiniteTowerResponseHandler
    : ResponseHandler<FinishInfiniteTowerResponseHandler, FinishInfiniteTowerResponse, IServerBattleResponseObserver>
{
    private FinishInfiniteTowerResponseHandler() : base((battle, response) => battle.OnFinishInfiniteTower(response)) { }
}
