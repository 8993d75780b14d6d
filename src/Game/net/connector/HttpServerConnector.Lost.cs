using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>
/// Requests whose answer was lost. Perhaps the server has done what they asked. Who asks the same once more before the account has been
/// read anew means the same thing, and gets the answer that was lost; whoever asks after that wants it again. A battle that the player never
/// saw shows in no account: it stays paid for until another one begins.
/// </summary>
public sealed partial class HttpServerConnector
{
    private readonly List<HttpRequestQueueInfo> lost = [];

    /// <summary>The player state store may have missed something; an account answer mends it.</summary>
    public bool HasLostAnswers { get; private set; }

    private void Lose(HttpRequestQueueInfo request)
    {
        lost.RemoveAll(request.IsSameAs);
        lost.Add(request);
        HasLostAnswers = true;
    }

    private HttpRequestQueueInfo AsBefore(HttpRequestQueueInfo request) =>
        lost.Find(request.IsSameAs) is { } before ? request with { Key = before.Key } : request;

    private void Hear(HttpRequestQueueInfo request, HttpResponse answer)
    {
        // One that was refused may not have been looked at yet, as during a maintenance.
        if (!answer.isSuccess) return;
        // Since it was given first, the account in it may have grown old.
        if (request.BeginsBattle && lost.Exists(request.IsSameAs)) HasLostAnswers = true;
        lost.RemoveAll(one => request.IsSameAs(one) || (request.BeginsBattle && one.BeginsBattle));
        if (request.responseHandler is not GetAccountResponseHandler) return;
        lost.RemoveAll(static one => !one.BeginsBattle);
        HasLostAnswers = false;
    }

    private void ForgetLost()
    {
        lost.Clear();
        HasLostAnswers = false;
    }
}
