using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>
/// Requests whose answer was lost. Perhaps the server has done what they asked. Who asks the same once more before the account has been
/// read anew means the same thing, and gets the answer that was lost.
/// </summary>
public sealed partial class HttpServerConnector
{
    private readonly List<HttpRequestQueueInfo> lost = [];

    /// <summary>The player state store may have missed something; an account answer mends it.</summary>
    public bool HasLostAnswers => lost.Count > 0;

    private void Lose(HttpRequestQueueInfo request)
    {
        lost.RemoveAll(request.IsSameAs);
        lost.Add(request);
        request.onFailed?.Invoke();
    }

    private HttpRequestQueueInfo AsBefore(HttpRequestQueueInfo request) =>
        lost.Find(request.IsSameAs) is { } before ? request with { Key = before.Key } : request;

    private void Hear(HttpRequestQueueInfo request, HttpResponse answer)
    {
        if (answer.isSuccess && request.responseHandler is GetAccountResponseHandler) lost.Clear();
    }
}
