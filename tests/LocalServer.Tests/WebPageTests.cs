/*
 * Sends plain HTTP requests to a running server to check which ones it accepts from browsers and
 * proxies, and in which languages it shows the terms. xUnit creates an object of this class for
 * each test case, so each case has its own server, which Dispose stops. The tests set the headers
 * by hand, since Host, Origin, the forwarded names and Accept-Language decide the outcome.
 */
using System.Net;

namespace Karvex.LocalServer.Tests;

public sealed class WebPageTests : IDisposable
{
    private readonly GameServer server = GameServer.Start(new GameServerOptions { HasSpeakers = false });

    /// <summary>
    /// Browsers name the page in the Origin header. Other host names are refused, because a page could make its own name point to this machine.
    /// </summary>
    [Theory]
    [InlineData("localhost", null, HttpStatusCode.OK)]
    [InlineData("[::1]", null, HttpStatusCode.OK)]
    [InlineData("localhost", "http://localhost", HttpStatusCode.Forbidden)]
    [InlineData("page.example", null, HttpStatusCode.BadRequest)]
    public async Task Requests_from_web_pages_and_requests_for_foreign_host_names_are_rejected(string host, string? page, HttpStatusCode expected)
    {
        using var web = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, server.Address + "/account/signin") { Content = new StringContent("{}") };
        // The request still goes to the server's real address. Just the name in the header
        // changes, as if another host name pointed to this machine.
        request.Headers.Host = host;
        // The same host is accepted without an Origin header and forbidden with one, even if the
        // origin is localhost itself.
        if (page != null) request.Headers.Add("Origin", page);
        using var answer = await web.SendAsync(request, TestContext.Current.CancellationToken);
        Assert.Equal(expected, answer.StatusCode);
    }

    /// <summary>
    /// The server must check the host name that the client has used, and not the forwarded one, because a web page could forward "localhost".
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1", "game.example", HttpStatusCode.OK)]
    [InlineData("page.example", "localhost", HttpStatusCode.BadRequest)]
    public async Task Clients_behind_a_reverse_proxy_get_the_address_of_the_proxy(string host, string forwarded, HttpStatusCode expected)
    {
        using var web = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Get, server.Address + "/info/server.gvs");
        request.Headers.Host = host;
        request.Headers.Add("X-Forwarded-Host", forwarded);
        request.Headers.Add("X-Forwarded-Proto", "https");
        using var answer = await web.SendAsync(request, TestContext.Current.CancellationToken);
        var servers = await answer.Content.ReadAsStringAsync(TestContext.Current.CancellationToken);
        Assert.Equal(expected, answer.StatusCode);
        // Compares two truth values: an accepted request must name the proxy's https address for
        // both servers, and a refused one must not reveal it.
        Assert.Equal(expected == HttpStatusCode.OK, servers.Contains($"\"gameserver\":\"https://{forwarded}\",\"chatserver\":\"https://{forwarded}\""));
    }

    [Theory]
    [InlineData("ko", "이용약관")]
    [InlineData("en", "Terms of use", "用户协议", "使用條款", "ข้อกำหนดการใช้งาน")]
    public async Task Players_can_read_the_terms_in_their_own_language(string page, params string[] titles)
    {
        using var web = new HttpClient();
        var terms = await web.GetStringAsync($"{server.Address}/documents/terms/{page}", TestContext.Current.CancellationToken);
        Assert.All(titles, title => Assert.Contains(title, terms));
    }

    [Theory]
    [InlineData("th-TH,th;q=0.9,en;q=0.8", "ข้อกำหนดการใช้งาน")]
    [InlineData("en;q=0.5,zh-TW", "使用條款")]
    [InlineData("fr,zh-Hans-HK;q=0.9", "用户协议")]
    [InlineData("fr", "Terms of use")]
    public async Task The_terms_begin_in_the_language_that_the_browser_prefers(string languages, string title)
    {
        using var web = new HttpClient();
        // A language without q counts as 1, so zh-TW beats en at 0.5. French isn't offered: the
        // next choice follows, or English if there is none. In zh-Hans-HK, the script decides for
        // simplified Chinese, not the region.
        web.DefaultRequestHeaders.Add("Accept-Language", languages);
        var terms = await web.GetStringAsync($"{server.Address}/documents/terms/en", TestContext.Current.CancellationToken);
        // The English page contains the titles of several languages, so finding the title isn't
        // enough. It must be the main heading.
        Assert.Contains($"<h1>{title}</h1>", terms);
    }

    public void Dispose() => server.Dispose();
}
