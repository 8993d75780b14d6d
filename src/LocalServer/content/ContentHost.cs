using Engine;
using Karvex.LocalServer.Storage;
using Microsoft.AspNetCore.Http;

namespace Karvex.LocalServer.Content;

/// <summary>Handles downloads, which need no sign-in: versions, the server list, content bundles, announcements and web pages.</summary>
internal sealed class ContentHost(GameServerOptions options, ServerTexts texts) : IDisposable
{
    public static string ClientVersion { get; } = typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>The content bundles, or null if the server doesn't offer any. Packed at the start, because this takes several seconds.</summary>
    private readonly BundleSource? bundles = options.OffersBundles ? new BundleSource(options.Content, options.DataFolder) : null;

    public void Dispose() => bundles?.Dispose();

    public async Task Handle(HttpContext context)
    {
        var path = context.Request.Path.Value ?? "";
        if (TextOf(path, $"{context.Request.Scheme}://{context.Request.Host}") is { } text)
        {
            context.Response.ContentType = "application/json";
            await context.Response.WriteAsync(text);
        }
        else if (path == "/notices/export")
        {
            context.Response.ContentType = "text/csv; charset=utf-8";
            await context.Response.WriteAsync(NoticeSheet.Write(texts));
        }
        else if ((Documents.Write(path, context.Request.GetTypedHeaders().AcceptLanguage, texts) ?? PlayerPages.Write(path, texts)) is { } page)
        {
            context.Response.ContentType = "text/html; charset=utf-8";
            await context.Response.WriteAsync(page);
        }
        else if (bundles?.Find(path) is { } bundle)
        {
            await context.Response.SendFileAsync(bundle);
        }
        else
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
        }
    }

    /// <param name="address">The server's address as the client knows it. From another machine, it differs from the address on this machine.</param>
    private string? TextOf(string path, string address) => path switch
    {
        "/info/version.gvs" => RecordJson.Write(Versions()),
        "/info/server.gvs" => RecordJson.Write(ServerGroups(address)),
        "/bundles/manifest.json" => RecordJson.Write(bundles?.Manifest ?? new BundleManifest()),
        _ => null,
    };

    /// <summary>Returns the current version of the client. Clients on all systems look it up under the name "android".</summary>
    private static GameServerVersion[] Versions() =>
        [new() { os = "android", kind = "live", version = [ClientVersion] }];

    /// <summary>Returns the server list. Clients look it up under several names, so it is repeated for each name.</summary>
    private static GameServerInfo[] ServerGroups(string address)
    {
        List<GameServerInfoBody> servers = [ServerOf("global", address), ServerOf("asia", address)];
        return [.. new[] { "live", "global", "Global" }.Select(kind => new GameServerInfo { kind = kind, servers = servers })];
    }

    /// <summary>Returns an entry of the server list. The client shows the name in this list and the type in the settings.</summary>
    private static GameServerInfoBody ServerOf(string type, string address) => new()
    {
        type = type,
        name = type,
        country = "KR,US,JP,TH,TW,CN,VN",
        gameserver = address,
        chatserver = address,
        commonserver = address,
        isCoupon = "false",
    };
}
