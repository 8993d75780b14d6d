using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Requests with which the server forgets a battle that is still open.</summary>
public sealed partial class HttpServerConnector
{
    /// <summary>Sends the kept report of the last battle in place of such a request, if there is one.</summary>
    public Func<bool>? trySendReport;

    private void SendAfterReport(string path, object request, IResponseHandler handler)
    {
        if (trySendReport?.Invoke() != true) Send(path, request, handler);
    }
}
