using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>
/// Requests whose response was lost, although the server may have executed them. If the player makes the same request again, it is sent with the old
/// idempotency key, and the server repeats the lost response. Once the account has been reloaded, the same request counts as a new one.
/// </summary>
/// <remarks>
/// Battle starts aren't kept, because their response is valid only until the next battle starts. Instead, the server refunds their price when the
/// account is loaded. Account requests aren't kept either, because they must return the current state.
/// </remarks>
public sealed partial class HttpServerConnector
{
    private readonly List<HttpRequestQueueInfo> lost = [];

    /// <summary>The entry id (see <see cref="RequestHeaders.Entry"/>) of the last battle whose start the server has confirmed.</summary>
    private string? confirmedEntry;

    /// <summary>
    /// Whether the response to a battle start was lost. The server may have charged the price of the battle, which it refunds when the account is
    /// loaded.
    /// </summary>
    private bool hasLostStart;

    /// <summary>Whether <see cref="ServerDataStore"/> may have missed a change. Loading the account corrects this.</summary>
    public bool HasLostAnswers { get; private set; }

    /// <summary>Marks a response as lost. Call this after a restart if the program may have ended while it was waiting for a response.</summary>
    public void MissAnswer() => HasLostAnswers = true;

    private void KeepLost(HttpRequestQueueInfo request)
    {
        lost.RemoveAll(request.IsSameAs);
        if (request.BeginsBattle) hasLostStart = true;
        else if (!request.IsForAccount) lost.Add(request);
        HasLostAnswers = true;
    }

    private HttpRequestQueueInfo WithPreviousKey(HttpRequestQueueInfo request) =>
        lost.Find(request.IsSameAs) is { } before ? request with { Key = before.Key } : request;

    private void ForgetAnswered(HttpRequestQueueInfo request, HttpResponse answer)
    {
        // Keep the key of a refused request, because the server may not have processed it at all, for example during maintenance.
        if (!answer.isSuccess) return;
        lost.RemoveAll(request.IsSameAs);
        if (request.BeginsBattle) (confirmedEntry, hasLostStart) = (request.Entry, false);
        if (!request.IsForAccount) return;
        // Let the windows request their data again, because they may show the number of attempts from before the refund. The account response doesn't
        // contain this number.
        if (hasLostStart) ServerDataStore.Instance.LetWindowsAskAnew();
        ForgetLost();
    }

    private void ForgetLost()
    {
        lost.Clear();
        HasLostAnswers = hasLostStart = false;
    }
}
