namespace Karvex.LocalServer.Tests;

/// <summary>A server with one player who has access to everything. The clock stands still until a test moves it.</summary>
public abstract class RichPlayer : IDisposable
{
    protected RichPlayer()
    {
        Server = GameServer.Start(new GameServerOptions { Seed = 3, Clock = () => Now, HasSpeakers = false });
        Client = new TestClient(Server);
        Client.Begin("rich", "Robin");
        Server.MakeRich(1);
        Client.SignIn("rich");
    }

    /// <summary>The time in UTC: a Wednesday, afternoon on the server.</summary>
    protected virtual DateTime Now { get; set; } = new(2026, 3, 4, 5, 0, 0);

    protected GameServer Server { get; }
    internal TestClient Client { get; }
    protected static ServerDataStore Store => ServerDataStore.Instance;

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Server.Dispose();
    }

    protected T Get<T>(Action<HttpServerConnector> request) where T : class => Client.Get<T>(request);

    /// <summary>Sends a report again, as after a lost response. The server must accept it without giving the player anything more.</summary>
    protected void ReportsAgain(Action<HttpServerConnector> report)
    {
        var before = StoreText.Of(Client.FreshStore());
        Assert.Equal(default, Client.Ask(report));
        Assert.Equal(before, StoreText.Of(Client.FreshStore()));
    }

    protected void Refused(ServerErrorCode code, Action<HttpServerConnector> request) => Assert.Equal(code, Client.Ask(request));
}
