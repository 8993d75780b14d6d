using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>
/// Requests whose answer was lost. Perhaps the server has done what they asked. Who asks the same once more before the account has been
/// read anew means the same thing, and gets the answer that was lost; whoever asks after that wants it again. Battles are not among them: their
/// answer is good only until the next one begins. What they have cost comes back with the account, which is not among them either: it is wanted
/// as it is by then.
/// </summary>
public sealed partial class HttpServerConnector
{
    private readonly List<HttpRequestQueueInfo> lost = [];

    /// <summary>Of the last battle that the server is known to have begun.</summary>
    private string? heardEntry;

    /// <summary>The server may have begun a battle, and counts an entry less until the account is read.</summary>
    private bool hasLostStart;

    /// <summary>The player state store may have missed something; an account answer mends it.</summary>
    public bool HasLostAnswers { get; private set; }

    /// <summary>The program may have ended before an answer came.</summary>
    public void MissAnswer() => HasLostAnswers = true;

    private void Lose(HttpRequestQueueInfo request)
    {
        lost.RemoveAll(request.IsSameAs);
        if (request.BeginsBattle) hasLostStart = true;
        else if (!request.IsForAccount) lost.Add(request);
        HasLostAnswers = true;
    }

    private HttpRequestQueueInfo AsBefore(HttpRequestQueueInfo request) =>
        lost.Find(request.IsSameAs) is { } before ? request with { Key = before.Key } : request;

    private void Hear(HttpRequestQueueInfo request, HttpResponse answer)
    {
        // One that was refused may not have been looked at yet, as during a maintenance.
        if (!answer.isSuccess) return;
        lost.RemoveAll(request.IsSameAs);
        if (request.BeginsBattle) (heardEntry, hasLostStart) = (request.Entry, false);
        if (!request.IsForAccount) return;
        // How often a mode can still be fought is told to its window alone, which may have asked in between.
        if (hasLostStart) ServerDataStore.Instance.LetWindowsAskAnew();
        ForgetLost();
    }

    private void ForgetLost()
    {
        lost.Clear();
        HasLostAnswers = hasLostStart = false;
    }
}
