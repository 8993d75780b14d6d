namespace Engine;

public static class WebAddress
{
    /// <summary>
    /// Whether requests to this address are safe. Only https and this machine are allowed, because requests contain tokens.
    /// </summary>
    public static bool IsSafe(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);
}
