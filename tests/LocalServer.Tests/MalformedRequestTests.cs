/*
 * Sends broken bodies and wrong values to the server's request paths and checks how they are
 * refused. The valid requests come from SentKinds, and two tests compare that list with the
 * server's paths in both directions, so that a new path cannot be forgotten. Spoiled derives
 * invalid bodies from the valid ones, and AssertRefused sends each and compares the account before
 * and after. Keep collects log entries above or below Info during a test, and tests that send bad
 * bodies end by checking that there are none.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Engine;
using Karvex.LocalServer.Paths;

namespace Karvex.LocalServer.Tests;

/// <summary>Sends invalid requests to every path. They must be refused without changes, internal errors or log entries.</summary>
public sealed partial class MalformedRequestTests : IDisposable
{
    // Valid numbers that usually refer to something missing or to something of another player, or that would count backwards.
    private static readonly string[] wrongNumbers = ["-1", "0", "7", "-2147483648", "2147483647"];
    /// <summary>
    /// None of these is a valid integer: the first exceeds 64 bits, and the others are a fraction
    /// or another JSON type.
    /// </summary>
    private static readonly string[] noNumbers = ["99999999999999999999999", "1.5", "\"x\"", "null", "[]", "{}"];

    private readonly List<string> log = [];
    private readonly GameServer server = GameServer.Start(new GameServerOptions { Seed = 1, Clock = () => new DateTime(2026, 3, 4, 5, 0, 0) });
    private readonly TestClient client;

    public MalformedRequestTests()
    {
        client = new TestClient(server);
        client.Begin("guest-1", "Robin");
        server.MakeRich(1);
        // Subscribed last, so that entries written while the player is set up do not count.
        Log.Written += Keep;
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep calling this instance during later tests.
        Log.Written -= Keep;
        server.Dispose();
    }

    [Fact]
    public void Every_request_path_that_the_client_uses_exists_on_the_server() =>
        SentKinds.All.Select(kind => kind.Path).Except(Families.All().Paths).MustBeNone();

    /// <summary>Three paths are exceptions, because the bodies of their requests depend on the device or on the player's state.</summary>
    [Fact]
    public void Every_request_path_of_the_server_is_in_the_list_of_tested_requests() =>
        Families.All().Paths.Except(SentKinds.All.Select(static kind => kind.Path))
            .Except(["/account/signin", "/battle/startStageBattle", "/lobby/getContentsAlarm"])
            .Select(static path => $"{path} has no line in {nameof(SentKinds)}").MustBeNone();

    [Fact]
    public void Requests_that_cannot_be_parsed_are_rejected()
    {
        // The text alone has 1,048,576 characters, so this body is well-formed JSON that must be
        // refused for its size.
        var large = $$"""{"characterId":1,"platformId":"{{new string('x', 1 << 20)}}"}""";
        foreach (var path in Families.All().Paths)
            foreach (var body in new[] { "", "{", "[]", "null", "7", "\"x\"", "{\"a\":", new string('[', 5000), "\0\u0001", large })
                AssertRefused(path, body, ServerErrorCode.INVALID_REQUEST);
        // 40 MiB of blanks are sent to one path only, as repeating this for every path would be
        // slow.
        AssertRefused("/quest/getQuest", new string(' ', 40 << 20), ServerErrorCode.INVALID_REQUEST);
        log.MustBeNone();
    }

    [Fact]
    public void Requests_with_invalid_values_are_rejected_and_change_no_data()
    {
        foreach (var (path, body) in Spoiled(noNumbers)) AssertRefused(path, body, ServerErrorCode.INVALID_REQUEST);
        // Some of these numbers may be valid for a request, so no particular error is expected and
        // success is allowed too.
        foreach (var (path, body) in Spoiled(wrongNumbers)) AssertRefused(path, body, null);
        // An empty list becomes a list with a null element, a case that Spoiled does not produce
        // because it replaces only numbers.
        foreach (var kind in SentKinds.All.Where(kind => kind.Body.Contains("[]")))
            AssertRefused(kind.Path, kind.Body.Replace("[]", "[null]"), ServerErrorCode.INVALID_REQUEST);
        log.MustBeNone();
    }

    [Fact]
    public void Clients_without_an_account_can_do_nothing_except_create_one()
    {
        // Signing in with an unknown id yields a token although no account exists yet.
        var token = Peer.Send<SignInResponse>(server.Address + "/account/signin", "",
            $$"""{"platformType":1,"platformId":"nobody","clientVersion":"{{Content.ContentHost.ClientVersion}}"}""").accessToken;
        foreach (var kind in SentKinds.All.Where(kind => !kind.Path.StartsWith("/account/")))
            Assert.Equal((int)ServerErrorCode.INVALID_REQUEST, Peer.Send<HttpResponse>(server.Address + kind.Path, token, kind.Body).errorCode);
    }

    [Theory]
    [InlineData(80, 80)]
    [InlineData(81, 0)]
    public void The_id_in_a_battle_start_request_is_not_stored_if_it_is_longer_than_80_characters(int length, int kept)
    {
        client.Connector.getEntry = () => new string('x', length);
        client.Get<StartStageBattleResponse>(it => it.StartStageBattle(1, false, isRetry: true));
        server.Change(1, player => Assert.Equal(kept, player.Battle.entry.Length));
    }

    /// <summary>
    /// Replaces one number at a time and leaves the rest valid. From {"a":1,"b":2} and the value -1
    /// come {"a":-1,"b":2} and {"a":1,"b":-1}. Deleting the account is left out, because the later
    /// requests need it.
    /// </summary>
    private static IEnumerable<(string Path, string Body)> Spoiled(string[] values) =>
        from kind in SentKinds.All
        where kind.Path != "/account/deleteAccount"
        from Match number in Number().Matches(kind.Body)
        from value in values
        select (kind.Path, kind.Body[..number.Index] + value + kind.Body[(number.Index + number.Length)..]);

    /// <param name="code">The expected error code, or null if the request may also be accepted.</param>
    private void AssertRefused(string path, string body, ServerErrorCode? code)
    {
        var before = Account();
        var answer = client.Post<HttpResponse>(path, body);
        var call = $"{path} {body[..Math.Min(100, body.Length)]}: {(ServerErrorCode)answer.errorCode} {log.LastOrDefault()}";
        // An accepted request may change the account, so the comparison below applies to refused
        // ones only.
        if (code == null && answer.isSuccess) return;
        // An internal error counts as a failure even where any other refusal would do.
        Assert.True(!answer.isSuccess && answer.errorCode != (int)ServerErrorCode.SERVER_INTERNAL_ERROR, call);
        Assert.True(code == null || answer.errorCode == (int)code, call);
        Assert.True(before == Account(), call);
    }

    private string Account() => client.Post<JsonElement>("/account/getAccount", "{}").GetRawText();

    private void Keep(LogLevel level, string text)
    {
        if (level != LogLevel.Info) log.Add(text);
    }

    /// <summary>
    /// Finds digits directly after a quoted name and its colon. Numbers inside lists or strings do
    /// not match.
    /// </summary>
    [GeneratedRegex(@"(?<="":)\d+")]
    private static partial Regex Number();
}
