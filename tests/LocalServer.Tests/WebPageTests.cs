using System.Net;

namespace Karvex.LocalServer.Tests;

public sealed class WebPageTests : IDisposable
{
    private readonly GameServer server = GameServer.Start(new GameServerOptions { HasSpeakers = false });

    /// <summary>Neither a browser, which tells which page asks, nor a name that somebody has made for this machine.</summary>
    [Theory]
    [InlineData("localhost", null, HttpStatusCode.OK)]
    [InlineData("[::1]", null, HttpStatusCode.OK)]
    [InlineData("localhost", "http://localhost", HttpStatusCode.Forbidden)]
    [InlineData("page.example", null, HttpStatusCode.BadRequest)]
    public async Task A_page_in_the_players_browser_cannot_play(string host, string? page, HttpStatusCode expected)
    {
        using var web = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Address + "/account/signin") { Content = new StringContent("{}") };
        request.Headers.Host = host;
        if (page != null) request.Headers.Add("Origin", page);
        using var answer = await web.SendAsync(request, TestContext.Current.CancellationToken);
        Assert.Equal(expected, answer.StatusCode);
    }

    public void Dispose() => server.Dispose();
}
