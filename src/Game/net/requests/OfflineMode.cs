namespace Karvex.Server.Protocol;

public class StartOfflineModeRequest : HttpResponse;

public class StartOfflineModeResponse : HttpResponse
{
    public int state; // OfflineModeState
    public long startTime;
}

public class RewardOfflineModeRequest : HttpResponse;

public class RewardOfflineModeResponse : HttpResponse { public int state; }

public class CancelOfflineModeRequest : HttpResponse;

public class CancelOfflineModeResponse : HttpResponse { public int state; }
