using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Requests that make the server drop an open battle. Most of them start another battle.</summary>
public sealed partial class HttpServerConnector
{
    /// <summary>
    /// Called before a request that makes the server drop the open battle. If the last battle's report hasn't reached the server yet, sends the
    /// report instead of the request and returns true.
    /// </summary>
    public Func<bool>? trySendReport;

    /// <summary>
    /// Called before a battle starts. If another battle was interrupted, asks the player whether to continue it and returns true. The argument starts
    /// the new battle if the player gives up the interrupted one.
    /// </summary>
    public Func<Action, bool>? tryAskForRun;

    /// <summary>Returns the entry id (see <see cref="RequestHeaders.Entry"/>) for the battle that is being started.</summary>
    public Func<string>? takeEntry;

    /// <summary>Returns the entry id of a battle that the server may have started without the client knowing, or null.</summary>
    public Func<string?>? findLostEntry;

    private void SendAfterReport(string path, object request, IResponseHandler handler) =>
        SendAfterReport(NewRequest(path, request, handler));

    private void SendAfterReport(HttpRequestQueueInfo request)
    {
        if (trySendReport?.Invoke() != true) Send(request);
    }

    private void StartBattle(string path, object request, IResponseHandler handler)
    {
        var start = NewRequest(path, request, handler) with { BeginsBattle = true };
        if (tryAskForRun?.Invoke(() => Send(start)) != true) SendAfterReport(start);
    }

    /// <summary>
    /// Returns the entry id to send with the request, or null. Call this only when the request is actually sent, because a battle may start while the
    /// request is waiting.
    /// </summary>
    private string? FindEntry(HttpRequestQueueInfo request) =>
        request.BeginsBattle ? takeEntry?.Invoke() : request.IsForAccount ? FindUnconfirmedEntry() : null;

    /// <summary>
    /// Like <see cref="findLostEntry"/>, but returns null for the battle that the server has just confirmed. If the client requested the account with
    /// this battle's id, the server would refund the price, although the battle is about to begin.
    /// </summary>
    private string? FindUnconfirmedEntry() => findLostEntry?.Invoke() is { } entry && entry != confirmedEntry ? entry : null;
}
