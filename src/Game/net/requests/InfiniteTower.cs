using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetInfiniteTowerRequest : HttpResponse;

public class GetInfiniteTowerResponse : HttpResponse
{
    public ServerInfiniteTower? infiniteTower;
    public SavedFormation? formation;
}

public sealed class GetInfiniteTowerResponseHandler
    : ResponseHandler<GetInfiniteTowerResponseHandler, GetInfiniteTowerResponse, IServerLobbyResponseObserver>
{
    private GetInfiniteTowerResponseHandler() : base((lobby, answer) => lobby.OnGetInfiniteTower(answer)) { }
}

public class StartInfiniteTowerRequest : HttpResponse { public int presetId; }

public class StartInfiniteTowerResponse : HttpResponse
{
    public int battleFloor, presetId;
    public ServerStageBattle? stageBattle;
}

public sealed class StartInfiniteTowerResponseHandler
    : TypedResponseHandler<StartInfiniteTowerResponseHandler, StartInfiniteTowerResponse, IServerResponseObserver>
{
    private StartInfiniteTowerResponseHandler() : base((scene, answer) => scene.OnStartInfiniteTower(answer)) { }
}

public class FinishInfiniteTowerRequest : HttpResponse;

public class FinishInfiniteTowerResponse : HttpResponse { public ServerInfiniteTower? infiniteTower; }

public sealed class FinishInfiniteTowerResponseHandler
    : ResponseHandler<FinishInfiniteTowerResponseHandler, FinishInfiniteTowerResponse, IServerBattleResponseObserver>
{
    private FinishInfiniteTowerResponseHandler() : base((battle, answer) => battle.OnFinishInfiniteTower(answer)) { }
}
