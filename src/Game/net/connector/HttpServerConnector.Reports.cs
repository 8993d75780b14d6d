using Karvex.Battle;
using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Requests with which the server forgets a battle that is still open. Most of them begin the next one.</summary>
public sealed partial class HttpServerConnector
{
    /// <summary>Sends the kept report of the last battle in place of such a request, if there is one.</summary>
    public Func<bool>? trySendReport;

    private void SendAfterReport(string path, object request, IResponseHandler handler, bool beginsBattle = false)
    {
        if (trySendReport?.Invoke() != true) Send(NewRequest(path, request, handler) with { BeginsBattle = beginsBattle });
    }

    private void StartBattle(string path, object request, IResponseHandler handler) =>
        SendAfterReport(path, request, handler, beginsBattle: true);

    /// <summary>Tells the server that no blow has fallen yet for what was paid under this entry. With the account it gives that back.</summary>
    private static HttpRequestQueueInfo UnderEntry(HttpRequestQueueInfo request) => request with { Key = $"{InterruptedRun.TakeEntry()}/{request.Key}" };
}
