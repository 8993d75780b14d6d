/*
 * Connects a server connector to a local test server and to a recorder that stands in for the
 * scene. A test sets Answer, calls methods of Connector and advances the world with Step, then
 * reads Requests, Codes and Scene. Requests are recorded before they are answered, so failed ones
 * appear there too.
 */
using System.Collections.Concurrent;
using Engine;
using Engine.Tests;
using Karvex.Server;

namespace Karvex.Tests;

/// <summary>A server connector with a scene that records its callbacks, and a server whose responses the test sets.</summary>
public sealed class ConnectorBench : IDisposable
{
    public const string Success = """{"isSuccess":true}""";

    private readonly TestHost host;

    public ConnectorBench(bool holdsFrames = true)
    {
        World = new World(new WorldOptions { FixedStep = 0.02f, ThrowFaults = true });
        World.Service<HttpService>().HoldsFrames = holdsFrames;
        host = new TestHost(request =>
        {
            Requests.Enqueue(request);
            return Answer(request);
        });
        // The probes that test the network go to the same server, so they pass through Answer and
        // show up in Requests as /probe.
        ServerAddresses.NetworkProbes = [host.Address + "/probe"];
        Connector = new SceneObject("Root").AddComponent<HttpServerConnector>();
        Connector.SetIpAddress(host.Address);
        Connector.onServerRespond = Codes.Add;
        (var scene, Scene) = SceneRecorder.Create<IAnyScene>();
        Connector.SetObserver(scene);
    }

    public World World { get; }

    public HttpServerConnector Connector { get; }

    public SceneRecorder Scene { get; }

    /// <summary>
    /// Read anew for each request, so a test can change the behaviour of the server between two
    /// steps. It runs on the server's side, outside the thread of the test.
    /// </summary>
    public Func<TestRequest, TestAnswer> Answer { get; set; } = _ => Success;

    /// <summary>
    /// A concurrent queue, because the server adds to it while the test runs.
    /// </summary>
    public ConcurrentQueue<TestRequest> Requests { get; } = [];

    public IEnumerable<string> Paths => Requests.Select(request => request.Path);

    public List<int> Codes { get; } = [];

    public void Step(int frames = 4)
    {
        for (var i = 0; i < frames; i++) World.Step(0);
    }

    public void Dispose() => host.Dispose();
}
