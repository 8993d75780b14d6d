/*
 * Tests how the connector queues requests and reports their outcome. The bench supplies the server
 * and a recorded scene: a test calls request methods, runs frames of 0.02 s, and compares the
 * paths the server saw, the reported codes and the scene callbacks. The cases cover order and
 * duplicates, failures and the network probe, the end of a session, retries and scene changes.
 */
using Engine;
using Engine.Tests;
using Karvex.Global;
using Karvex.Server;
using Karvex.Server.Protocol;

namespace Karvex.Tests;

public sealed class HttpServerConnectorTests : IDisposable
{
    private readonly ConnectorBench bench = new();
    private HttpServerConnector Connector => bench.Connector;

    public void Dispose() => bench.Dispose();

    [Fact]
    public void Requests_are_sent_one_at_a_time_in_order_and_without_duplicates()
    {
        var open = 0;
        var most = 0;
        bench.Answer = _ =>
        {
            most = Math.Max(most, Interlocked.Increment(ref open));
            // Keeps each request open for a while, so that a second one sent too early would
            // overlap with it and raise most to 2.
            Thread.Sleep(5);
            Interlocked.Decrement(ref open);
            return ConnectorBench.Success;
        };

        Connector.GetQuest();
        Connector.GetShop();
        // The repeated call for character 1 is dropped, whereas the call for character 2 has the
        // same path but other content and is kept. The last GetQuest is also sent, although the
        // first call was the same.
        Connector.LevelUpCharacter(1);
        Connector.LevelUpCharacter(1);
        Connector.LevelUpCharacter(2);
        Connector.GetQuest();
        bench.Step(20);

        Assert.Equal(
            ["/quest/getQuest", "/shop/getShop", "/character/levelup", "/character/levelup", "/quest/getQuest"], bench.Paths);
        Assert.Equal(1, most);
    }

    [Fact]
    public void Every_request_reports_its_result_code_and_blocks_the_UI_until_the_response_arrives()
    {
        var blocker = "";
        Connector.onRequested = () => blocker += "[";
        Connector.onResponeded = () => blocker += "]";
        bench.Answer = request => request.Path.EndsWith("getShop") ? """{"isSuccess":false,"errorCode":1501}""" : ConnectorBench.Success;

        Connector.GetQuest();
        Connector.GetShop();
        bench.Step(10);

        // Each bracket closes before the next one opens, so the UI is released between two
        // requests and also after one that fails.
        Assert.Equal("[][]", blocker);
        Assert.Equal([0, 1501], bench.Codes);
        // The failed GetShop reports its code 1501 but calls nothing on the scene; both callbacks
        // belong to GetQuest.
        Assert.Equal(["OnResponse", "OnGetQuest"], bench.Scene.Callbacks);
    }

    /// <summary>
    /// If the device has no network, the failure is reported at once and no probe is sent.
    /// Otherwise a probe decides: if it is answered, the game server is at fault, and if not, the
    /// network is. The clock is paused to show that this doesn't depend on game time.
    /// </summary>
    [Theory]
    [InlineData(true, true, ServerErrorCode.CANNOT_CONNECT_SERVER)]
    [InlineData(true, false, ServerErrorCode.NO_REACHABLE_NETWORK)]
    [InlineData(false, true, ServerErrorCode.NO_REACHABLE_NETWORK)]
    public void A_failed_request_is_reported_as_a_server_problem_or_a_network_problem(bool hasNetwork, bool isProbeUp, ServerErrorCode expected)
    {
        bench.World.Clock.TimeScale = 0;
        bench.World.Service<HttpService>().IsNetworkReachable = () => hasNetwork;
        bench.Answer = request => request.Path == "/probe" && isProbeUp ? "" : 500;

        Connector.GetQuest();
        bench.Step(10);
        Assert.Equal(hasNetwork, bench.Paths.Contains("/probe"));
        // After 10 frames (0.2 s) only the case without a network has been reported; the others
        // still wait for the outcome of the probe.
        Assert.Equal(!hasNetwork, bench.Codes.Count == 1);

        bench.Step(50);
        Assert.Equal([(int)expected], bench.Codes);
        Assert.Empty(bench.Scene.Calls);
    }

    [Fact]
    public void Waiting_requests_are_sent_in_order_after_another_request_has_failed()
    {
        bench.Answer = request => request.Path.EndsWith("getQuest") ? 500 : ConnectorBench.Success;
        Connector.GetQuest();
        Connector.LevelUpCharacter(1);
        Connector.LevelUpCharacter(2);
        bench.Step(10);

        // The connector accepts new requests while it tests the network, so this request is sent before the waiting ones.
        Connector.GetShop();
        bench.Step(60);

        // GetQuest fails and is followed by the probe, during which GetShop overtakes the two
        // waiting requests. These then go out in their old order, which the body of the request at
        // index 3 confirms.
        Assert.Equal(["/quest/getQuest", "/probe", "/shop/getShop", "/character/levelup", "/character/levelup"], bench.Paths);
        Assert.EndsWith("\"characterId\":1}", bench.Requests.ElementAt(3).Body);
    }

    /// <summary>
    /// The server did answer, so the request counts as a server error although the status is a
    /// success. "[]" is valid JSON but not the expected object. The queue has to go on with GetShop
    /// afterwards.
    /// </summary>
    [Theory]
    [InlineData("<html>")]
    [InlineData("[]")]
    [InlineData("")]
    public void A_malformed_response_counts_as_a_server_error(string answer)
    {
        bench.Answer = request => request.Path.EndsWith("getQuest") ? answer : ConnectorBench.Success;
        Connector.GetQuest();
        Connector.GetShop();
        bench.Step(10);

        Assert.Equal([(int)ServerErrorCode.SERVER_INTERNAL_ERROR, 0], bench.Codes);
        Assert.Equal(["OnResponse", "OnGetShop"], bench.Scene.Callbacks);
    }

    /// <summary>
    /// GetQuest is already on its way when the session ends, so the server still sees it with the
    /// token, but its response reaches no scene callback. GetShop is still waiting and is never
    /// sent. The later request has an empty authorization header.
    /// </summary>
    [Fact]
    public void Ending_a_session_removes_the_access_token_and_all_waiting_requests()
    {
        Connector.SetAccessToken("secret");
        Connector.GetQuest();
        Connector.GetShop();
        Connector.EndSession();
        bench.Step(10);
        Connector.GetCountry();
        bench.Step(10);

        Assert.Equal(["/quest/getQuest", "/account/getCountry"], bench.Paths);
        Assert.Equal(["secret", ""], bench.Requests.Select(request => request.Headers["authorization"]));
        Assert.Equal(["OnGetCountry"], bench.Scene.Callbacks);
    }

    /// <summary>
    /// The key lets the server recognise a purchase it has already handled. Status 500 and error 11
    /// both leave the purchase open, so the third attempt still uses the first key. Only after its
    /// success does the fourth purchase get a new one.
    /// </summary>
    [Fact]
    public void A_retried_request_has_the_same_idempotency_key_as_the_failed_one()
    {
        foreach (var answer in (TestAnswer[])[500, """{"errorCode":11}""", ConnectorBench.Success, ConnectorBench.Success])
        {
            bench.Answer = _ => answer;
            Connector.BuyShopProduct(1, 1);
            // Enough frames for the failure and its network probe to finish before the next
            // attempt. The probe is why the requests are filtered by path below.
            bench.Step(60);
        }

        var keys = bench.Requests.Where(request => request.Path.EndsWith("buyProduct"))
            .Select(request => request.Headers[RequestHeaders.Key]).ToList();
        Assert.Equal([keys[0], keys[0], keys[0], keys[3]], keys);
        Assert.NotEqual(keys[0], keys[3]);

        // Until the client has loaded its account again, it must assume that more responses were lost.
        Assert.True(Connector.HasLostResponses);
        Connector.GetAccount();
        bench.Step(10);
        Assert.False(Connector.HasLostResponses);
    }

    [Fact]
    public void A_response_that_arrives_after_a_scene_change_calls_only_the_general_response_callback()
    {
        var (lobby, calls) = SceneRecorder.Create<ILobbyScene>();
        // Sent while the first scene is the observer, but answered after the lobby has taken over.
        // The lobby gets OnResponse for it and nothing specific to the battle; the other two
        // callbacks belong to GetQuest.
        Connector.ClearStageBattle(new() { sceneId = 1 }, Misc.StageBattleMode.NormalMode, true, 1, 20, 0, [], 1);
        Connector.SetObserver(lobby);
        Connector.GetQuest();
        bench.Step(10);

        Assert.Equal(["OnResponse", "OnResponse", "OnGetQuest"], calls.Callbacks);
    }

    [Fact]
    public void The_maintenance_schedule_is_stored_before_the_maintenance_is_reported()
    {
        bench.Answer = _ => """{"errorCode":11,"serverMaintenance":{"startDate":1735689600000,"endDate":1735693200000}}""";
        DateTime? start = null;
        // Reads the store at the moment of the report, so start would stay null if the schedule
        // were stored afterwards. The start date, 1735689600000 ms after 1970, is midnight UTC on
        // 1 January 2025.
        Connector.onServerRespond = _ => start = ServerDataStore.Instance.serverMaintenance?.StartDateTime;
        Connector.GetQuest();
        bench.Step();

        Assert.Equal(new DateTime(2025, 1, 1), start);
    }

    /// <summary>
    /// Combines the general callbacks with those of the lobby, so that one recorder can receive
    /// both.
    /// </summary>
    public interface ILobbyScene : IServerResponseObserver, IServerLobbyResponseObserver;
}
