using System.Text.Json;
using Engine;
using Karvex.Global;
using Karvex.Server.Protocol;

namespace Karvex.Server;

/// <summary>Sends all requests to the game server, one at a time. Doesn't retry failed requests.</summary>
public sealed partial class HttpServerConnector : Component
{
    private const float PostTimeout = 30;

    public string ipAddress = ServerAddresses.GameServer;
    public string accessToken = "";

    /// <summary>Raised when a response arrives or a request fails. Argument: the error code, or 0 if there is none.</summary>
    public Action<int>? onServerRespond;

    public IServerResponseObserver? serverResponseObserver;

    /// <summary>Raised when a request is sent and when it has ended, to show and hide the input blocker.</summary>
    public Action? onRequested, onResponeded;

    private readonly List<HttpRequestQueueInfo> httpQueueInfos = [];

    /// <summary>The current session. Responses to requests from earlier sessions are ignored.</summary>
    private object session = new();

    /// <summary>Whether a request is being sent.</summary>
    public bool IsRequested { get; private set; }

    /// <summary>Whether a request is being sent or is waiting in the queue.</summary>
    public bool IsBusy => IsRequested || httpQueueInfos.Count > 0;

    public void SetIpAddress(string address) => ipAddress = address;

    public void SetAccessToken(string token) => accessToken = token;

    public void SetObserver(IServerResponseObserver? observer) => serverResponseObserver = observer;

    /// <summary>Drops all requests and ignores their responses, so that they can't affect another account.</summary>
    public void EndSession()
    {
        accessToken = "";
        httpQueueInfos.Clear();
        ForgetLost();
        session = new();
        if (IsRequested) EndExchange();
    }

    private void Send(string path, object request, IResponseHandler handler, Action? onFailed = null) =>
        Send(NewRequest(path, request, handler, onFailed));

    private HttpRequestQueueInfo NewRequest(string path, object request, IResponseHandler handler, Action? onFailed = null) =>
        new(ipAddress + path, RecordJson.Write(request), handler, onFailed) { IsCausedByPlayer = World.Service<Input>().IsCausedByPlayer };

    private void Send(HttpRequestQueueInfo request) => StartRoutine(HttpPostRequest(request));

    private IEnumerator<Wait> HttpPostRequest(HttpRequestQueueInfo request)
    {
        if (IsRequested)
        {
            if (!httpQueueInfos.Exists(request.IsSameAs)) httpQueueInfos.Add(request);
            yield break;
        }

        request = FindEntry(request) is { } entry ? request with { Entry = entry } : WithPreviousKey(request);
        onRequested?.Invoke();
        IsRequested = true;
        Log.Info($"Request..{request.url}");
        var begun = session;
        var exchange = World.Service<HttpService>().Post(request.url, request.jsonData, accessToken, PostTimeout,
            (RequestHeaders.Key, request.Key), (RequestHeaders.Entry, request.Entry));
        yield return Wait.For(exchange);
        Log.Info($"Response..{request.url}");
        if (begun != session) yield break;
        EndExchange();

        if (exchange.Succeeded) Deliver(request, exchange.Text);
        else
        {
            KeepLost(request);
            yield return Wait.For(StartRoutine(ReportFailure(request)));
        }

        SendNext();
    }

    private void EndExchange()
    {
        IsRequested = false;
        onResponeded?.Invoke();
    }

    /// <summary>Sends the next request from the queue, unless a request is being sent. Called again when that request has ended.</summary>
    private void SendNext()
    {
        if (IsRequested || httpQueueInfos.Count == 0) return;
        var next = httpQueueInfos[0];
        httpQueueInfos.RemoveAt(0);
        Send(next);
    }

    private void Deliver(HttpRequestQueueInfo request, string response)
    {
        HttpResponse envelope;
        try
        {
            envelope = RecordJson.Read<HttpResponse>(response);
        }
        catch (JsonException fault)
        {
            Log.Error($"The answer from {request.url} cannot be read: {fault.Message}");
            KeepLost(request);
            Fail(request, ServerErrorCode.SERVER_INTERNAL_ERROR);
            return;
        }

        ServerDataStore.Instance.serverMaintenance = envelope.serverMaintenance;
        ForgetIfConfirmed(request, envelope);
        if (!envelope.isSuccess) request.onFailed?.Invoke();
        Guard(request, () => onServerRespond?.Invoke(envelope.errorCode));
        using var cause = World.Service<Input>().SetCausedByPlayer(request.IsCausedByPlayer);
        Guard(request, () => request.responseHandler.HandlerResponse(response, serverResponseObserver));
    }

    /// <summary>Runs a step and logs its exceptions, so that a scene that fails to handle a response can't stop the queue.</summary>
    private void Guard(HttpRequestQueueInfo request, Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault) when (!World.Options.ThrowFaults)
        {
            Log.Error($"The answer from {request.url} was not handled: {fault}");
        }
    }
}
