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
    private StartOfflineModeResponseHandler() : base((lobby, answer) => lobby.OnStartOfflineMode(answer)) { }
}

public class RewardOfflineModeRequest : HttpResponse;

public class RewardOfflineModeResponse : HttpResponse { public int state; }

public sealed class RewardOfflineModeResponseHandler
    : ResponseHandler<RewardOfflineModeResponseHandler, RewardOfflineModeResponse, IServerLobbyResponseObserver>
{
    private RewardOfflineModeResponseHandler() : base((lobby, answer) => lobby.OnRewardOfflineMode(answer)) { }
}

public class CancelOfflineModeRequest : HttpResponse;

public class CancelOfflineModeResponse : HttpResponse { public int state; }

public sealed class CancelOfflineModeResponseHandler
    : ResponseHandler<CancelOfflineModeResponseHandler, CancelOfflineModeResponse, IServerLobbyResponseObserver>
{
    private CancelOfflineModeResponseHandler() : base((lobby, answer) => lobby.OnCancelOfflineMode(answer)) { }
}
