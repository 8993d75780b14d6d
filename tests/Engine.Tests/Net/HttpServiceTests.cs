/*
 * Sends real requests through HttpService to a TestHost on this machine, whose handler decides
 * each answer. A request returns an HttpExchange at once, and one world step has to complete it,
 * waiting for slow servers if need be. The tests cover what is sent, the order of answers, the
 * kinds of failure, and which addresses are accepted at all.
 */
using System.Collections.Concurrent;
using System.Net;

namespace Engine.Tests;

public class HttpServiceTests
{
    private readonly World world = new(new WorldOptions { FixedStep = 1f / 60 });

    private HttpExchange Finish(HttpExchange exchange)
    {
        world.Step(0);
        Assert.True(exchange.IsDone);
        return exchange;
    }

    [Theory]
    [InlineData("")]
    [InlineData("a.b+c/d=")]
    public void A_POST_request_sends_its_body_and_headers_exactly_as_given(string token)
    {
        TestRequest? got = null;
        // The handler stores the request before it answers, so got is set once the exchange has
        // succeeded.
        using var host = new TestHost(request =>
        {
            got = request;
            return "답";
        });

        var exchange = Finish(world.Service<HttpService>().Post(host.Address + "/a/B", """{"name":"검"}""", token, 5));

        Assert.Equal(("답", null), (exchange.Text, exchange.Error));
        Assert.Equal(("POST", "/a/B", """{"name":"검"}"""), (got!.Method, got.Path, got.Body));
        // The token is the whole header value, with no scheme in front and no escaping of "+", "/"
        // or "=". The header must be sent even when the token is empty.
        Assert.Equal((token, "application/json"), (got.Headers["authorization"], got.Headers["Content-Type"]));
    }

    [Fact]
    public void Responses_arrive_in_the_order_of_their_requests()
    {
        using var host = new TestHost(request =>
        {
            // The delay would let "/quick" overtake if answers were delivered as they came in.
            if (request.Path == "/slow") Thread.Sleep(200);
            return request.Path;
        });
        var told = new List<string>();
        var http = world.Service<HttpService>();
        foreach (var path in new[] { "/slow", "/quick" })
            http.Get(host.Address + path, 5).Then(answer => told.Add(answer.Text));
        world.Step(0);
        Assert.Equal(["/slow", "/quick"], told);
    }

    [Fact]
    public void Servers_on_this_machine_are_reached_without_the_system_proxy()
    {
        var usual = HttpClient.DefaultProxy;
        // Nothing is expected to listen on this port, so a request sent through the proxy would
        // fail. The setting is shared by the whole process and therefore has to be restored in the
        // finally block.
        HttpClient.DefaultProxy = new WebProxy($"http://127.0.0.1:{TestHost.FreePort()}");
        try
        {
            using var host = new TestHost(_ => "here");
            Assert.Equal("here", Finish(world.Service<HttpService>().Get(host.Address, 5)).Text);
        }
        finally
        {
            HttpClient.DefaultProxy = usual;
        }
    }

    [Fact]
    public void Anything_but_a_successful_response_counts_as_a_failed_request()
    {
        // The handler can run on other threads than the test, so the paths go into a thread-safe
        // collection.
        var paths = new ConcurrentQueue<string>();
        using var host = new TestHost(request =>
        {
            paths.Enqueue(request.Path);
            // 2 s is well beyond the 0.5 s timeout passed to Post below.
            if (request.Path == "/slow") Thread.Sleep(2000);
            return request.Path == "/moved" ? new TestAnswer([], 302, "/other") : 500;
        });
        var http = world.Service<HttpService>();

        // Four ways to fail: a redirect, a status of 500, a timeout and a port without a server.
        foreach (var address in new[] { host.Address + "/moved", host.Address + "/broken",
            host.Address + "/slow", $"http://127.0.0.1:{TestHost.FreePort()}" })
        {
            var exchange = Finish(http.Post(address, "{}", "secret", 0.5f));
            Assert.False(exchange.Succeeded);
            Assert.NotEmpty(exchange.Error!);
        }

        // A redirect is reported as a failure and not followed, so the token does not reach the
        // other address.
        Assert.DoesNotContain("/other", paths);
    }

    [Theory]
    [InlineData("https://example.com/x", true)]
    [InlineData("http://127.0.0.1:8080", true)]
    [InlineData("http://localhost:8080", true)]
    [InlineData("http://example.com", false)]
    [InlineData("http://127.0.0.1.example.com", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("no address", false)]
    public void Unencrypted_HTTP_is_allowed_only_to_servers_on_this_machine(string address, bool safe)
    {
        // "127.0.0.1.example.com" only begins like a local address, so the whole host name has to
        // be compared.
        Assert.Equal(safe, WebAddress.IsSafe(address));
        // The result is read without a world step, so a refused address has to fail within Post
        // itself.
        if (!safe) Assert.False(world.Service<HttpService>().Post(address, "{}", "secret", 1).Succeeded);
    }
}
