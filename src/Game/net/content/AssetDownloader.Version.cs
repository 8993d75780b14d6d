using System.Text.Json;
using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Server;

public sealed partial class AssetDownloader
{
    private const string serverGvsName = "server.gvs";
    private const string versionGvsName = "version.gvs";
    private const float ResponseTimeout = 10;

    /// <summary>The operating system whose entries in the version file are used, even if the game runs on another system.</summary>
    private const string osType = "android";

    private bool hasToldOldVersion;

    /// <summary>
    /// Raised once, with the error code, if no server supports this client version. Errors after the download are reported by the connector.
    /// </summary>
    public Action<int>? onServerRespond;

    private IEnumerator<Wait> DownloadVersion()
    {
        for (var pause = FirstPause; ; pause = Math.Min(2 * pause, LongestPause))
        {
            var versions = GetInfo(versionGvsName);
            yield return Wait.For(versions);
            if (Read<GameServerVersion>(versions, versionGvsName) is { } known && FindKind(known) is { } kind)
            {
                ClientLocalDataStore.Instance.ServerKind = kind;
                var servers = GetInfo(serverGvsName);
                yield return Wait.For(servers);
                if (Read<GameServerInfo>(servers, serverGvsName) is { } infos)
                {
                    ClientLocalDataStore.Instance.SetServerInfos([.. infos]);
                    onDownloadedVersionInfo?.Invoke();
                    yield break;
                }
            }

            yield return Pause(pause);
        }
    }

    private HttpExchange GetInfo(string name) => World.Service<HttpService>().Get($"{contentUrl}/info/{name}", ResponseTimeout);

    private static T[]? Read<T>(HttpExchange exchange, string name)
    {
        try
        {
            if (exchange.Succeeded) return JsonHelper.FromJsonFixJson<T>(exchange.Text);
            Log.Error($"{name}: {exchange.Error}");
        }
        catch (JsonException fault)
        {
            Log.Error($"{name}: {fault.Message}");
        }

        return null;
    }

    /// <summary>Returns the kind of server that supports exactly this client version, or null.</summary>
    private string? FindKind(GameServerVersion[] versions)
    {
        var version = World.Service<Application>().Version;
        var entry = Array.Find(versions, entry => entry.os == osType && entry.version.Contains(version));
        if (entry == null && !hasToldOldVersion)
        {
            hasToldOldVersion = true;
            onServerRespond?.Invoke((int)ServerErrorCode.INVALID_CLIENT_VERSION);
        }

        return entry?.kind;
    }
}
