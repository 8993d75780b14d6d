using Karvex.Server.Data;

namespace Karvex.Server.Protocol;

/// <summary>The base class of all responses. Most requests also derive from it, so they contain its members with default values.</summary>
public class HttpResponse
{
    public bool isSuccess;
    public int errorCode; // ServerErrorCode, or 0 if there is no error.
    public List<ChangeHavingResult> changeHavingResults = [];
    public ServerMaintenance? serverMaintenance;
}

/// <summary>The base class of requests that don't contain the members of <see cref="HttpResponse"/>.</summary>
public class HttpRequest;
