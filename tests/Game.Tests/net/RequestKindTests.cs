/*
 * Sends the request kinds listed in SentKinds.All through one shared bench and compares what
 * arrives with the expected path, JSON body and scene callbacks. Mismatches are collected and
 * checked after the loop, so one run reports all of them.
 */
using Karvex.Global;

namespace Karvex.Tests;

public class RequestKindTests
{
    private const string Envelope = "\"isSuccess\":false,\"errorCode\":0,\"changeHavingResults\":[],\"serverMaintenance\":null";

    [Fact]
    public void Every_server_request_has_the_expected_content_and_callbacks()
    {
        using var bench = new ConnectorBench();
        ClientLocalDataStore.Instance.LastSelectedPresetId = 4;
        var faults = new List<string>();
        foreach (var kind in SentKinds.All)
        {
            kind.Send(bench.Connector);
            bench.Step();

            // A request that was not sent becomes "nothing", so it is reported as a mismatch and
            // the loop goes on.
            var sent = bench.Requests.TryDequeue(out var request) ? $"{request.Path} {request.Body}" : "nothing";
            var expected = $"{kind.Path} {(kind.HasEnvelope ? WithEnvelope(kind.Body) : kind.Body)}";
            if (sent != expected) faults.Add($"sent {sent}\nexpected {expected}");

            var calls = string.Join(' ', bench.Scene.Callbacks);
            if (calls != kind.Callbacks) faults.Add($"{kind.Path}: calls {calls}, expected {kind.Callbacks}");
            // The recorder is shared, so calls left in it would count against the next kind.
            bench.Scene.Calls.Clear();
        }

        faults.MustBeNone();
    }

    /// <summary>
    /// The body {"a":1} becomes the envelope followed by ,"a":1 inside one pair of braces. An empty
    /// body is handled apart because it would leave a trailing comma.
    /// </summary>
    private static string WithEnvelope(string body) => body == "{}" ? $"{{{Envelope}}}" : $"{{{Envelope},{body[1..]}";
}
