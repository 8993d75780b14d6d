/*
 * Runs a small HTTP server inside the test process, so that a test can decide the answer to each
 * real request. The constructor takes a started listener from Listen and leaves Serve accepting
 * requests in the background. Each request gets its own task, in which Answer turns it into a
 * TestRequest, calls the test's function and writes the returned TestAnswer. That function can
 * thus run on several threads at once, and any state it shares with the test must allow for this.
 * TestChatHost uses Listen too, with a path of its own.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

/// <summary>A request that a test host has received.</summary>
public sealed record TestRequest(string Method, string Path, string Body, WebHeaderCollection Headers);

/// <summary>
/// A redirect needs both a status such as 302 and a Location, because a Location alone leaves the
/// status at 200.
/// </summary>
public sealed record TestAnswer(byte[] Body, int Status = 200, string? Location = null)
{
    /// <summary>
    /// Lets an answer function return plain text: "{}" becomes a body of two bytes with status 200.
    /// </summary>
    public static implicit operator TestAnswer(string text) => new(Encoding.UTF8.GetBytes(text));

    /// <summary>
    /// Lets an answer function return a bare status: 404 becomes an empty body with status 404.
    /// </summary>
    public static implicit operator TestAnswer(int status) => new([], status);
}

/// <summary>A small HTTP server on this machine.</summary>
public sealed class TestHost : IDisposable
{
    private readonly HttpListener listener;
    private readonly Func<TestRequest, TestAnswer> answer;

    public TestHost(Func<TestRequest, TestAnswer> answer)
    {
        this.answer = answer;
        (listener, Address) = Listen("/");
        // Starts last, because Serve needs the listener and Answer needs the function. The
        // listener is already started, so a client may connect as soon as the constructor returns.
        _ = Task.Run(Serve);
    }

    public string Address { get; }

    /// <summary>Starts a listener on a free port. Tries several ports, because another program may take a free port first.</summary>
    public static (HttpListener Listener, string Address) Listen(string path)
    {
        // Counts from 10 down to 0, which makes up to eleven attempts. At 0 the filter below no
        // longer matches, so the last exception reaches the caller.
        for (var triesLeft = 10; ; triesLeft--)
        {
            var address = $"http://127.0.0.1:{FreePort()}";
            var listener = new HttpListener();
            // A prefix must end with a slash, so the path passed in has to end with one. The
            // returned address contains neither the path nor a final slash.
            listener.Prefixes.Add(address + path);
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (HttpListenerException) when (triesLeft > 0) { }
        }
    }

    public static int FreePort()
    {
        // Port 0 lets the system pick a free port. Leaving the method releases the probe, so that
        // the caller can bind the port itself.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            // Not awaited, so that a slow answer doesn't hold up the next request.
            _ = Task.Run(() => Answer(context));
        }
    }

    private void Answer(HttpListenerContext context)
    {
        using var reader = new StreamReader(context.Request.InputStream, Encoding.UTF8);
        // RawUrl keeps the query string, so an answer function that compares Path must expect it
        // there.
        var request = new TestRequest(context.Request.HttpMethod, context.Request.RawUrl!,
            reader.ReadToEnd(), (WebHeaderCollection)context.Request.Headers);
        var result = answer(request);
        context.Response.StatusCode = result.Status;
        if (result.Location != null) context.Response.RedirectLocation = result.Location;
        // Sends the headers with the body and ends the response, so the status and the redirect
        // location have to be set before this.
        context.Response.Close(result.Body, willBlock: true);
    }
}
