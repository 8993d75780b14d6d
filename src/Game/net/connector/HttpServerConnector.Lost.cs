using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Keeps requests whose response was lost. Repeated requests reuse their key, so that the server doesn't process them twice.</summary>
/// <remarks>These requests are forgotten when the account has been reloaded. After that, the same request counts as a new one.</remarks>
public sealed partial class HttpServerConnector
{
    private readonly List<HttpRequestQueueInfo> lost = [];

    /// <summary>The entry id (see <see cref="RequestHeaders.Entry"/>) of the last battle whose start the server has confirmed.</summary>
    private string? confirmedEntry;

    /// <summary>Whether the response to a battle start was lost. The server refunds the price when the account is loaded, except for duels.</summary>
    private bool hasLostStart;

    /// <summary>Whether the account data in <see cref="ServerDataStore"/> may be outdated. Loading the account corrects this.</summary>
    public bool HasLostResponses { get; private set; }

    /// <summary>Marks a response as lost. Call this after a restart if the program may have ended before the response arrived.</summary>
    public void MarkResponseLost() => HasLostResponses = true;

    private void KeepLost(HttpRequestQueueInfo request)
    {
        lost.RemoveAll(request.IsSameAs);
        // Don't reuse the keys of battle starts, which the server may refund, or of account requests, which must return the current state.
        if (request.BeginsBattle) hasLostStart = true;
        else if (!request.IsForAccount) lost.Add(request);
        HasLostResponses = true;
    }

    private HttpRequestQueueInfo WithPreviousKey(HttpRequestQueueInfo request) =>
        lost.Find(request.IsSameAs) is { } before ? request with { Key = before.Key } : request;

    private void ForgetIfConfirmed(HttpRequestQueueInfo request, HttpResponse response)
    {
        // Keep the key of a refused request, because the server may not have processed it at all, for example during maintenance.
        if (!response.isSuccess) return;
        lost.RemoveAll(request.IsSameAs);
        if (request.BeginsBattle) (confirmedEntry, hasLostStart) = (request.Entry, false);
        if (!request.IsForAccount) return;
        // The account response doesn't contain the refunded attempts, so let the windows request them.
        if (hasLostStart) ServerDataStore.Instance.MarkWindowsOutdated();
        ForgetLost();
    }

    private void ForgetLost()
    {
        lost.Clear();
        HasLostResponses = hasLostStart = false;
    }
}
