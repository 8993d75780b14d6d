using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Requests with which the server forgets a battle that is still open. Most of them begin the next one.</summary>
public sealed partial class HttpServerConnector
{
    /// <summary>Sends the kept report of the last battle in place of such a request, if there is one.</summary>
    public Func<bool>? trySendReport;

    /// <summary>Asks what is to become of an interrupted battle before another takes its place, if there is one. With its end the other begins.</summary>
    public Func<Action, bool>? tryAskForRun;

    /// <summary>Gives the entry to the battle that is being begun.</summary>
    public Func<string>? takeEntry;

    /// <summary>Gives that of a battle which the server may have begun without anybody here hearing of it.</summary>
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

    /// <summary>As the request goes out: while it waited for others, a battle may have begun.</summary>
    private string? FindEntry(HttpRequestQueueInfo request) =>
        request.BeginsBattle ? takeEntry?.Invoke() : request.IsForAccount ? FindUnheardEntry() : null;

    /// <summary>The scene hears the code of an answer first, and may read the account before it has entered the battle that the answer begins.</summary>
    private string? FindUnheardEntry() => findLostEntry?.Invoke() is { } entry && entry != heardEntry ? entry : null;
}
