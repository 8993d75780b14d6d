using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Requests that make the server discard an unfinished battle. Most of them start another battle.</summary>
public sealed partial class HttpServerConnector
{
    /// <summary>
    /// Called before a request that makes the server discard an unfinished battle. Returns true if the last battle's report is sent instead.
    /// </summary>
    public Func<bool>? trySendReport;

    /// <summary>
    /// Called before a battle starts, with an action that starts it. Returns true if the player is asked about an interrupted battle first.
    /// </summary>
    public Func<Action, bool>? tryAskForRun;

    /// <summary>Returns the entry id (see <see cref="RequestHeaders.Entry"/>) for the battle that is being started.</summary>
    public Func<string>? getEntry;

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
    /// Returns the entry id to send with the request, or null. Call this right before sending, because the id may change while the request waits.
    /// </summary>
    private string? FindEntry(HttpRequestQueueInfo request) =>
        request.BeginsBattle ? getEntry?.Invoke() : request.IsForAccount ? FindUnconfirmedEntry() : null;

    /// <summary>
    /// Like <see cref="findLostEntry"/>, but returns null if the server has confirmed the battle, because a confirmed battle must not be refunded.
    /// </summary>
    private string? FindUnconfirmedEntry() => findLostEntry?.Invoke() is { } entry && entry != confirmedEntry ? entry : null;
}
