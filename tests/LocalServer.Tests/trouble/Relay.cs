using System.Text;
using Engine.Tests;

namespace Karvex.LocalServer.Tests;

/// <summary>Passes messages between game and server. Derived classes decide what happens to each request.</summary>
internal abstract class Relay : IDisposable
{
    private readonly HttpClient web = new();
    private readonly TestHost host;
    private readonly GameServer server;

    protected Relay(GameServer server)
    {
        this.server = server;
        host = new TestHost(request => request.Method == "GET" ? Get(request.Path) : Pass(request));
    }

    public string Address => host.Address;

    public void Dispose()
    {
        host.Dispose();
        web.Dispose();
    }

    protected abstract TestAnswer Pass(TestRequest request);

    /// <summary>Sends a request to the server and returns the response.</summary>
    protected string Ask(TestRequest request)
    {
        using var copy =
            new HttpRequestMessage(HttpMethod.Post, server.Address + request.Path) { Content = new StringContent(request.Body, Encoding.UTF8) };
        foreach (var name in new[] { "authorization", RequestHeaders.Key, RequestHeaders.Entry }) copy.Headers.TryAddWithoutValidation(name, request.Headers[name]);
        using var sent = web.Send(copy);
        using var reader = new StreamReader(sent.Content.ReadAsStream());
        return reader.ReadToEnd();
    }

    /// <summary>Forwards a download from the content host. Replaces the server's address in it, so that the game connects to this relay.</summary>
    private string Get(string path)
    {
        var answer = web.GetStringAsync(server.Address + path).Result;
        foreach (var role in new[] { "gameserver", "commonserver" })
            answer = answer.Replace($"\"{role}\":\"{server.Address}", $"\"{role}\":\"{Address}");
        return answer;
    }
}
