using Engine;

namespace Karvex.Server;

/// <summary>After a failed exchange: is it the server or the network?</summary>
public sealed partial class HttpServerConnector
{
    /// <summary>Seconds that a probe may take, and that the verdict waits for them.</summary>
    private const int CHECK_NETWORK_TIMEOUT = 1;

    private bool isNetworkEnable = true;

    private IEnumerator<Wait> ReportFailure()
    {
        isNetworkEnable = false;
        if (World.Service<HttpService>().IsNetworkReachable())
        {
            foreach (var uri in ServerAddresses.NetworkProbes) StartRoutine(CheckInternet(uri));
            yield return Wait.RealSeconds(CHECK_NETWORK_TIMEOUT);
        }

        var code = isNetworkEnable ? ServerErrorCode.CANNOT_CONNECT_SERVER : ServerErrorCode.NO_REACHABLE_NETWORK;
        onServerRespond?.Invoke((int)code);
    }

    private IEnumerator<Wait> CheckInternet(string uri)
    {
        var exchange = World.Service<HttpService>().Get(uri, CHECK_NETWORK_TIMEOUT);
        yield return Wait.For(exchange);
        if (exchange.Succeeded) isNetworkEnable = true;
    }
}
