/*
 * Defines the messages for starting, rewarding and cancelling offline mode, with one handler per
 * response. Each handler gives its base class a callback that forwards the response to the
 * matching method of the lobby observer. Nothing here interprets state, so that work falls to the
 * observer.
 */
namespace Karvex.Server.Protocol;

public class StartOfflineModeRequest : HttpResponse;

public class StartOfflineModeResponse : HttpResponse
{
    public int state; // OfflineModeState
    public long startTime;
}

public sealed class StartOfflineModeResponseHandler
    : ResponseHandler<StartOfflineModeResponseHandler, StartOfflineModeResponse, IServerLobbyResponseObserver>
{
    /// <summary>
    /// The constructor is private, so code outside this class can't create a handler with new. The
    /// lambda is only handed over here and runs when it is invoked with a lobby and a response.
    /// </summary>
    private StartOfflineModeResponseHandler() : base((lobby, response) => lobby.OnStartOfflineMode(response)) { }
}

public class RewardOfflineModeRequest : HttpResponse;

public class RewardOfflineModeResponse : HttpResponse { public int state; }

public sealed class RewardOfflineModeResponseHandler
    : ResponseHandler<RewardOfflineModeResponseHandler, RewardOfflineModeResponse, IServerLobbyResponseObserver>
{
    private RewardOfflineModeResponseHandler() : base((lobby, response) => lobby.OnRewardOfflineMode(response)) { }
}

public class CancelOfflineModeRequest : HttpResponse;

public class CancelOfflineModeResponse : HttpResponse { public int state; }

public sealed class CancelOfflineModeResponseHandler
    : ResponseHandler<CancelOfflineModeResponseHandler, CancelOfflineModeResponse, IServerLobbyResponseObserver>
{
    private CancelOfflineModeResponseHandler() : base((lobby, response) => lobby.OnCancelOfflineMode(response)) { }
}
