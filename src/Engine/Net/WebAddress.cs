namespace Engine;

public static class WebAddress
{
    /// <summary>
    /// Whether it is safe to send requests to this address. Requests contain tokens, so only https is allowed, and http to this machine.
    /// </summary>
    public static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);
}
