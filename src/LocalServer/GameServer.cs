using Karvex.LocalServer.Chat;
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer;

/// <summary>Serves the game's requests, the chat and content downloads on one port. Runs on its own threads.</summary>
public sealed class GameServer : IDisposable
{
    private readonly WebHost web;

    private GameServer(GameServerOptions options) => web = new WebHost(options);

    /// <summary>The address at which clients on this machine reach the server, such as http://127.0.0.1:5000.</summary>
    public string Address => web.Address;

    public SimulatedFailures SimulatedFailures => Realm.SimulatedFailures;

    internal Realm Realm => web.Realm;
    internal ChatServer Chat => web.Chat;

    /// <summary>
    /// Starts the server and returns once clients can connect. Throws an IOException if the port is in use or the accounts can't be opened.
    /// </summary>
    public static GameServer Start(GameServerOptions options)
    {
        var server = new GameServer(options);
        server.web.Start();
        return server;
    }

    /// <summary>Sends a chat notice to all clients. The notice contains the times at which clients show it.</summary>
    public void Announce(ServerNoticeMessageData notice) => Chat.Announce(notice);

    public void Dispose() => web.Dispose();
}
