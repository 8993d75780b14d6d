using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>
/// The envelope of every answer. Most requests derive from it too and so carry its members at their initial values.
/// </summary>
public class HttpResponse
{
    public bool isSuccess;
    public int errorCode; // ServerErrorCode; 0 when there is no error.
    public List<ChangeHavingResult> changeHavingResults = [];
    public ServerMaintenance? serverMaintenance;
}

/// <summary>Base of the requests that carry only their own members.</summary>
public class HttpRequest;
