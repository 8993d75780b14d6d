using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>
/// The base of all responses. Most requests derive from it, too, and therefore contain these members with their default values.
/// </summary>
public class HttpResponse
{
    public bool isSuccess;
    public int errorCode; // ServerErrorCode, or 0 if there is no error.
    public List<ChangeHavingResult> changeHavingResults = [];
    public ServerMaintenance? serverMaintenance;
}

/// <summary>The base of the requests that contain only their own members.</summary>
public class HttpRequest;
