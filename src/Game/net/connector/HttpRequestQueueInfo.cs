using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>A request that is being sent or is waiting in the queue.</summary>
/// <param name="onFailed">Called if the request fails or is refused, right before the scene gets the error code.</param>
internal sealed record HttpRequestQueueInfo(string url, string jsonData, IResponseHandler responseHandler, Action? onFailed = null)
{
    /// <summary>See <see cref="RequestHeaders.Key"/>.</summary>
    public string Key { get; init; } = Guid.NewGuid().ToString();

    /// <summary>See <see cref="RequestHeaders.Entry"/>.</summary>
    public string? Entry { get; init; }

    public bool BeginsBattle { get; init; }

    /// <summary>Whether the player triggered this request and expects its effects, such as a new window.</summary>
    public bool IsCausedByPlayer { get; init; }

    public bool IsForAccount => responseHandler is GetAccountResponseHandler;

    public bool IsSameAs(HttpRequestQueueInfo other) => url == other.url && jsonData == other.jsonData;
}
