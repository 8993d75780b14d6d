using Engine;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;

namespace Karvex.Server;

/// <summary>The connection to the chat server. Belongs to the <see cref="CommonObject"/>, which isn't destroyed when the scene changes.</summary>
public sealed partial class SocketChatClient : Component
{
    public string serverUrl = ServerAddresses.ChatServer;
    public string nsp = "/";
    public string userName = "Player";
    public ulong userId = 1;

    public Action<ServerChatMessage>? onReceiveMessage;
    public Action<ServerChatMessage>? onReceiveGuildMessage;
    public Action<string>? onReceiveNoticeMessage;

    /// <summary>Raised when the server reports that a guild has accepted the player's application.</summary>
    public Action? onGainGuild;

    /// <summary>Raised when the server reports that the player is no longer in the guild, unless the player left the guild in this client.</summary>
    public Action? onLoseGuild;

    private SocketManager? manager;
    private EventSocket? socket;

    /// <summary>Whether the server has confirmed that this connection is in the chat room of the player's guild.</summary>
    private bool isJoinGuildRoom;

    private SystemLanguage toldLanguage;

    private static ServerDataStore Store => ServerDataStore.Instance;

    public void SetIpAddress(string ipAddress) => serverUrl = ipAddress;

    protected override void OnCreate()
    {
        World.Service<Application>().Quitting += Close;
        StartRoutine(WatchNotices());
    }

    protected override void OnDestroy()
    {
        World.Service<Application>().Quitting -= Close;
        Close();
    }

    public void Connect()
    {
        if (socket is { IsOpen: true })
        {
            if (toldLanguage != ClientLocalDataStore.Instance.SystemLanguage) Login();
            return;
        }

        Close();
        try
        {
            var identity = new ChatConnector.ConnectInfo { token = Store.accessToken };
            manager = new SocketManager(World, serverUrl, new SocketOptions { Auth = identity });
            socket = manager.GetSocket(nsp);
            Subscribe(socket);
            manager.Open();
        }
        catch (InvalidOperationException fault)
        {
            Log.Warning($"[SIO] {fault.Message}");
            Close();
        }
    }

    public void Close()
    {
        manager?.Close();
        manager = null;
        socket = null;
        isJoinGuildRoom = false;
    }

    private void Subscribe(EventSocket events)
    {
        events.On(EventSocket.Connect, OnConnected);
        events.On(EventSocket.Disconnect, OnDisconnected);
        events.On(EventSocket.Error, reason => Log.Warning($"[SIO] connect_error: {Log.Escape(reason)}"));
        events.On<ServerChatMessage>("chat", line => Receive("chat", line, onReceiveMessage));
        events.On<ServerChatMessage>("chat_guild", line => Receive("chat_guild", line, onReceiveGuildMessage));
        events.On("notice", OnNotice);
        events.On("join_guild_room", OnJoinedGuildRoom);
        events.On("leave_guild_room", OnLeftGuildRoom);
    }

    private void OnConnected(string payload)
    {
        Log.Info("[SIO] connected");
        Login();
        JoinGuildRoom();
    }

    /// <summary>Tells the server the language in which to send notices. The connection's token identifies the player.</summary>
    private void Login()
    {
        toldLanguage = ClientLocalDataStore.Instance.SystemLanguage;
        socket!.Emit("login", new ChatConnector.login { name = userName, userid = userId, lang = (int)toldLanguage });
    }

    /// <summary>Called when the server has added this connection to a guild's chat room.</summary>
    private void OnJoinedGuildRoom(string payload)
    {
        isJoinGuildRoom = true;
        if (RecordJson.Read<ChatConnector.JoinGuildRoomInfo>(payload).guildId == Store.GetGuildId()) return;
        // The client doesn't know this guild yet. Load it when the player is next in the lobby.
        Store.MarkWindowsOutdated();
        onGainGuild?.Invoke();
    }

    /// <summary>Called when the server reports that this connection isn't in a guild's chat room.</summary>
    private void OnLeftGuildRoom(string payload)
    {
        isJoinGuildRoom = false;
        var left = RecordJson.Read<ChatConnector.LeaveGuildRoomInfo>(payload).guildId;
        // Do nothing if the player left the guild in this client. In that case, the data store no longer contains the guild.
        if (left != 0 && left == Store.GetGuildId()) onLoseGuild?.Invoke();
    }

    /// <summary>Called when the connection is lost. The client must join the guild's chat room again after it has reconnected.</summary>
    private void OnDisconnected(string payload)
    {
        Log.Info("[SIO] disconnected: ");
        isJoinGuildRoom = false;
    }

    private static void Receive(string name, ServerChatMessage line, Action<ServerChatMessage>? callback)
    {
        if (Log.Least == LogLevel.Info) Log.Info($"[SIO] {name}: {Log.Escape(RecordJson.Write(line))}");
        callback?.Invoke(line);
    }

    private static void OnNotice(string text)
    {
        Log.Info($"[SIO] notice: {Log.Escape(text)}");
        Store.ReceiveNoticeMessage(text);
    }
}
