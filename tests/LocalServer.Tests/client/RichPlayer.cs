namespace Karvex.LocalServer.Tests;

/// <summary>A server with one player to whom everything is open. The clock stands until a test moves it.</summary>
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

    /// <summary>UTC; a Wednesday, in the afternoon of the server.</summary>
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

    /// <summary>As after an answer that was lost: it comes once more, and the player has nothing more than before.</summary>
    protected void ReportsAgain(Action<HttpServerConnector> report)
    {
        var before = StoreText.Of(Client.FreshStore());
        Assert.Equal(default, Client.Ask(report));
        Assert.Equal(before, StoreText.Of(Client.FreshStore()));
    }

    protected void Refused(ServerErrorCode code, Action<HttpServerConnector> request) => Assert.Equal(code, Client.Ask(request));
}
