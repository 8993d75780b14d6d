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

    /// <summary>What a lost start has cost is not known here, but the server knows by the entry that no blow has fallen for it.</summary>
    private static HttpRequestQueueInfo UnderEntry(HttpRequestQueueInfo request)
    {
        var isPaid = InterruptedRun.HasEntry;
        return request with { Key = $"{InterruptedRun.Entry}/{request.Key}", IsPerhapsPaid = isPaid };
    }
}
