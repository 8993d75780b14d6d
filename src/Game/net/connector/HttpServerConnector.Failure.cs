using Engine;
using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Handles failed requests, and finds out whether the server or the network is at fault.</summary>
public sealed partial class HttpServerConnector
{
    /// <summary>How long the client waits for the network probes before it reports the error of a failed request, in seconds.</summary>
    private const int CHECK_NETWORK_TIMEOUT = 1;

    private bool isNetworkEnable = true;

    private IEnumerator<Wait> ReportFailure(HttpRequestQueueInfo request)
    {
        var begun = session;
        isNetworkEnable = false;
        if (World.Service<HttpService>().IsNetworkReachable())
        {
            foreach (var uri in ServerAddresses.NetworkProbes) StartRoutine(CheckInternet(uri));
            yield return Wait.RealSeconds(CHECK_NETWORK_TIMEOUT);
        }

        if (begun == session) Fail(request, isNetworkEnable ? ServerErrorCode.CANNOT_CONNECT_SERVER : ServerErrorCode.NO_REACHABLE_NETWORK);
    }

    /// <summary>Handles a failed request like one that the server has refused, so that nothing keeps waiting for the response.</summary>
    private void Fail(HttpRequestQueueInfo request, ServerErrorCode code)
    {
        request.onFailed?.Invoke();
        Guard(request, () => onServerRespond?.Invoke((int)code));
        var refusal = RecordJson.Write(new HttpResponse { errorCode = (int)code });
        Guard(request, () => request.responseHandler.HandlerResponse(refusal, serverResponseObserver));
    }

    private IEnumerator<Wait> CheckInternet(string uri)
    {
        var exchange = World.Service<HttpService>().Get(uri, CHECK_NETWORK_TIMEOUT);
        yield return Wait.For(exchange);
        if (exchange.Succeeded) isNetworkEnable = true;
    }
}
