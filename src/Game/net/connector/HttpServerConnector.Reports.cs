using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Requests that begin a battle. With them the server forgets one that is still open.</summary>
public sealed partial class HttpServerConnector
{
    /// <summary>Sends the kept report of the last battle in place of such a request, if there is one.</summary>
    public Func<bool>? trySendReport;

    private void SendAfterReport(string path, object request, IResponseHandler handler)
    {
        if (trySendReport?.Invoke() != true) Send(NewRequest(path, request, handler) with { BeginsBattle = true });
    }
}
