using System.Net.NetworkInformation;
using System.Security.Authentication;
using System.Text;

namespace Engine;

/// <summary>Sends HTTP requests on other threads and delivers the responses at the start of a frame.</summary>
public sealed class HttpService
{
    private const long LargestAnswer = 64 * 1024 * 1024;

    // Don't follow redirects, because POST requests contain the player's token, which must not be sent to another server.
    private static readonly HttpClient Poster = MakeClient(followRedirects: false);
    private static readonly HttpClient Getter = MakeClient(followRedirects: true);

    private readonly World world;
    private readonly List<(HttpExchange Exchange, Task<(string Text, string? Error)> Work)> open = [];

    public HttpService(World world)
    {
        this.world = world;
        world.On(FramePhase.Deliver, Deliver);
    }

    /// <summary>Whether runs with a fixed time step wait for responses, so that these arrive in the same frame in every run.</summary>
    public bool HoldsFrames { get; set; } = true;

    /// <summary>Returns whether a network is currently available.</summary>
    public Func<bool> IsNetworkReachable { get; set; } = NetworkInterface.GetIsNetworkAvailable;

    /// <param name="authorization">The value of the authorization header, which is sent even if it is empty.</param>
    /// <param name="timeout">The timeout in seconds.</param>
    /// <param name="headers">Additional headers. Headers with a null value are left out.</param>
    public HttpExchange Post(string url, string json, string authorization, float timeout, params (string Name, string? Value)[] headers) =>
        Start(url, stop => ReadText(Poster, MakePost(url, json, authorization, headers), stop), timeout);

    /// <param name="timeout">The timeout in seconds.</param>
    public HttpExchange Get(string url, float timeout) =>
        Start(url, stop => ReadText(Getter, new HttpRequestMessage(HttpMethod.Get, url), stop), timeout);

    /// <summary>
    /// Runs a task in the background. Like a response, its result or error message is delivered at the start of a later frame.
    /// </summary>
    /// <param name="timeout">The timeout in seconds, or null for downloads, which detect a lost connection themselves.</param>
    internal HttpExchange Start(string url, Func<CancellationToken, Task<string>> work, float? timeout = null)
    {
        var exchange = new HttpExchange();
        if (!WebAddress.IsSafe(url))
        {
            exchange.Complete("", $"Refused address \"{Log.Escape(url)}\": expected https, or http on this machine.");
            return exchange;
        }

        open.Add((exchange, Task.Run(() => Outcome(work, timeout))));
        return exchange;
    }

    private static async Task<(string Text, string? Error)> Outcome(Func<CancellationToken, Task<string>> work, float? timeout)
    {
        using var stop = new CancellationTokenSource();
        if (timeout is { } seconds) stop.CancelAfter(TimeSpan.FromSeconds(seconds));
        try
        {
            return (await work(stop.Token), null);
        }
        catch (OperationCanceledException)
        {
            return ("", "The response took too long.");
        }
        catch (Exception fault)
        {
            // If the server's certificate is refused, only the inner exception says why.
            return ("", fault.InnerException is AuthenticationException refusal ? refusal.Message : fault.Message);
        }
    }

    private static HttpRequestMessage MakePost(string url, string json, string authorization, (string Name, string? Value)[] headers)
    {
        // Send bytes, because StringContent would add a charset to the content type.
        var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = new ByteArrayContent(Encoding.UTF8.GetBytes(json)) };
        // Skip the validation, because it would refuse an empty value.
        request.Headers.TryAddWithoutValidation("authorization", authorization);
        foreach (var (name, value) in headers)
            if (value != null) request.Headers.Add(name, value);
        request.Content.Headers.TryAddWithoutValidation("Content-Type", "application/json");
        return request;
    }

    private static async Task<string> ReadText(HttpClient client, HttpRequestMessage request, CancellationToken stop)
    {
        using var response = await client.SendAsync(request, stop);
        response.EnsureSuccessStatusCode();
        return await response.Content.ReadAsStringAsync(stop);
    }

    /// <summary>Delivers the responses that have arrived, in the order of their requests.</summary>
    private void Deliver()
    {
        var holds = HoldsFrames && world.Options.FixedStep != null;
        // Count the requests before the loop. Handlers can send new requests, whose responses must wait for a later frame.
        for (var (at, left) = (0, open.Count); left > 0; left--)
        {
            var (exchange, work) = open[at];
            if (!holds && !work.IsCompleted)
            {
                at++;
                continue;
            }

            open.RemoveAt(at);
            var (text, error) = work.GetAwaiter().GetResult();
            exchange.Complete(text, error);
        }
    }

    internal static HttpClient MakeClient(bool followRedirects) =>
        new(new SocketsHttpHandler { AllowAutoRedirect = followRedirects, UseCookies = false, Proxy = new OutsideProxy() })
        {
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = LargestAnswer,
        };
}
