using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>One request, under way or waiting.</summary>
/// <param name="onFailed">Called when the exchange fails or the server refuses, right before the scene is told the code.</param>
internal sealed record HttpRequestQueueInfo(string url, string jsonData, IResponseHandler responseHandler, Action? onFailed = null)
{
    /// <summary>See <see cref="RequestHeaders.Key"/>.</summary>
    public string Key { get; init; } = Guid.NewGuid().ToString();

    /// <summary>See <see cref="RequestHeaders.Entry"/>.</summary>
    public string? Entry { get; init; }

    public bool BeginsBattle { get; init; }

    /// <summary>The player waits for what the answer brings. All others are asked for in the background.</summary>
    public bool IsWish { get; init; }

    public bool IsForAccount => responseHandler is GetAccountResponseHandler;

    public bool IsSameAs(HttpRequestQueueInfo other) => url == other.url && jsonData == other.jsonData;
}
