using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

public class GetInfiniteTowerRequest : HttpResponse;

public class GetInfiniteTowerResponse : HttpResponse
{
    public ServerInfiniteTower? infiniteTower;
    public SavedFormation? formation;
}

public class StartInfiniteTowerRequest : HttpResponse { public int presetId; }

public class StartInfiniteTowerResponse : HttpResponse
{
    public int battleFloor, presetId;
    public ServerStageBattle? stageBattle;
}

public class FinishInfiniteTowerRequest : HttpResponse;

public class FinishInfiniteTowerResponse : HttpResponse { public ServerInfiniteTower? infiniteTower; }
