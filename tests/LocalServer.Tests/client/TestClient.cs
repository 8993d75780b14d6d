using Engine;
using Engine.Tests;
using Karvex.Battle;

namespace Karvex.LocalServer.Tests;

/// <summary>
/// Uses the real connector, response handlers and player state store, but no screens. The store is filled from the account after each request;
/// <see cref="LobbyVisit"/> tests how a scene assembles it from responses. Only one client can exist at a time, because the store is a singleton.
/// </summary>
internal sealed class TestClient
{
    private readonly SilentScene ear;
    private int? lastCode;

    /// <param name="folder">The folder of the saved settings, or null to save nothing.</param>
    /// <param name="seed">The seed of the game's random numbers, or null for different ones each time.</param>
    public TestClient(GameServer server, string? folder = null, long? seed = null)
    {
        World = new World(new WorldOptions
        {
            FixedStep = 0.05f, ThrowFaults = true, DataFolder = folder, Seed = seed ?? Environment.TickCount64, Library = SharedContent.Library,
        });
        ClientDataStore.Instance.Load();
        Connector = new SceneObject("Common").AddComponent<HttpServerConnector>(it => it.ipAddress = server.Address);
        (var scene, ear) = SilentScene.Create();
        Connector.SetObserver(scene);
        Connector.onServerRespond = code => lastCode = code;
        (Connector.getEntry, Connector.findLostEntry) = (InterruptedRun.GetOrCreateEntry, static () => InterruptedRun.LostEntry);
    }

    public World World { get; }
    public HttpServerConnector Connector { get; }
    public static ServerDataStore Store => ServerDataStore.Instance;

    /// <summary>Sends a request and waits for its response.</summary>
    public ServerErrorCode Ask(Action<HttpServerConnector> request)
    {
        Assert.True(Connector.Exists(), "This client has gone with its scene: nothing would be sent.");
        (lastCode, ear.LastAnswer) = (null, null);
        request(Connector);
        World.StepUntil(() => lastCode != null);
        if (lastCode == 0 && ReadAccount() is { account: not null } account) Store.SetAccountResponse(account);
        return (ServerErrorCode)lastCode!;
    }

    /// <summary>Sends a request and returns its response. Fails if the request is refused.</summary>
    public T Get<T>(Action<HttpServerConnector> request) where T : class
    {
        Assert.Equal(default, Ask(request));
        return Assert.IsType<T>(ear.LastAnswer);
    }

    /// <summary>Returns a new store that contains only the current account response.</summary>
    public ServerDataStore FreshStore()
    {
        var store = (ServerDataStore)Activator.CreateInstance(typeof(ServerDataStore), nonPublic: true)!;
        store.SetAccountResponse(ReadAccount());
        return store;
    }

    /// <summary>Sends any body to the server, bypassing the connector.</summary>
    public T Post<T>(string path, string body) => Peer.Send<T>(Connector.ipAddress + path, Store.accessToken, body);

    public void SignIn(string guestId)
    {
        var answer = Get<SignInResponse>(server => server.SignIn(PlatformType.GUEST, guestId, ""));
        Store.SetPlatform(answer.platform, answer.platformLink);
        Store.SetAccessToken(answer.accessToken);
        Connector.SetAccessToken(answer.accessToken);
        Assert.Equal(default, Ask(server => server.GetAccount()));
    }

    public void Begin(string guestId, string name)
    {
        SignIn(guestId);
        Assert.Equal(default, Ask(server => server.CreateAccount(guestId, PlatformType.GUEST, name)));
        Get<GetAccountResponse>(server => server.GetAccount());
        Get<GetContentsAlarmResponse>(server => server.GetContentsAlarm());
    }

    private GetAccountResponse ReadAccount() => Post<GetAccountResponse>("/account/getAccount", "{}");
}
