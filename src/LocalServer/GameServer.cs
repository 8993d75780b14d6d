using Karvex.LocalServer.Chat;
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer;

/// <summary>Game server, chat server and content host in one. It works on threads of its own.</summary>
public sealed class GameServer : IDisposable
{
    private readonly WebHost web;

    private GameServer(GameServerOptions options) => web = new WebHost(options);

    /// <summary>Where clients find it, without a "/" at the end.</summary>
    public string Address => web.Address;

    public Trials Trials => Realm.Trials;

    internal Realm Realm => web.Realm;
    internal ChatServer Chat => web.Chat;

    /// <summary>Returns when clients can connect. Fails with an IOException when the port is taken.</summary>
    public static GameServer Start(GameServerOptions options)
    {
        var server = new GameServer(options);
        server.web.Start();
        return server;
    }

    /// <summary>Shows a notice in all clients at its times.</summary>
    public void Announce(ServerNoticeMessageData notice) => Chat.Announce(notice);

    public void Dispose() => web.Dispose();
}
