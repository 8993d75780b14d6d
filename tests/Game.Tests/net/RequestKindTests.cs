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

            var sent = bench.Requests.TryDequeue(out var request) ? $"{request.Path} {request.Body}" : "nothing";
            var expected = $"{kind.Path} {(kind.HasEnvelope ? WithEnvelope(kind.Body) : kind.Body)}";
            if (sent != expected) faults.Add($"sent {sent}\nexpected {expected}");

            var heard = string.Join(' ', bench.Scene.Callbacks);
            if (heard != kind.Callbacks) faults.Add($"{kind.Path}: heard {heard}, expected {kind.Callbacks}");
            bench.Scene.Heard.Clear();
        }

        faults.MustBeNone();
    }

    private static string WithEnvelope(string body) => body == "{}" ? $"{{{Envelope}}}" : $"{{{Envelope},{body[1..]}";
}
