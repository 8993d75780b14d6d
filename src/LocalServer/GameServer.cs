using Karvex.LocalServer.Chat;
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer;

/// <summary>Serves the game's requests, the chat and content downloads on one port. Runs on its own threads.</summary>
public sealed class GameServer : IDisposable
{
    private readonly WebHost web;

    private GameServer(GameServerOptions options) => web = new WebHost(options);

    /// <summary>The address that clients connect to, without a trailing "/".</summary>
    public string Address => web.Address;

    public Trials Trials => Realm.Trials;

    internal Realm Realm => web.Realm;
    internal ChatServer Chat => web.Chat;

    /// <summary>Starts the server and returns once clients can connect. Throws an IOException if the port is in use.</summary>
    public static GameServer Start(GameServerOptions options)
    {
        var server = new GameServer(options);
        server.web.Start();
        return server;
    }

    /// <summary>Sends a notice to all clients, which show it at the times that the notice contains.</summary>
    public void Announce(ServerNoticeMessageData notice) => Chat.Announce(notice);

    public void Dispose() => web.Dispose();
}
