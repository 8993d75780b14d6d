namespace Engine;

public static class WebAddress
{
    /// <summary>
    /// Whether requests, which contain tokens, may be sent to this address. Allowed are https to any host, and http within this
    /// machine.
    /// </summary>
    public static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);
}
