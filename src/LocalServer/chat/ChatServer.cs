using System.Collections.Concurrent;
using System.Text.Json;
using Engine;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;
using Microsoft.AspNetCore.Http;

namespace Karvex.LocalServer.Chat;

/// <summary>The world chat and the guild chats. Identifies a sender by the connection, because the message itself could name any player.</summary>
internal sealed partial class ChatServer(Realm realm, GameService game) : IDisposable
{
    private readonly ConcurrentDictionary<ChatConnection, bool> connections = [];
    private readonly CancellationTokenSource closed = new();
    private readonly List<ServerNoticeMessageData> notices = [];
    private List<TimedNotice> timedNotices = [];

    public IEnumerable<ChatConnection> Listeners => connections.Keys.Where(one => one.PlayerId != 0);

    public async Task Serve(HttpContext context)
    {
        using var web = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new ChatConnection(web);
        connections[connection] = true;
        try
        {
            await connection.Run(payload => Admit(connection, payload), HandleMessage, closed.Token);
        }
        finally
        {
            connections.TryRemove(connection, out _);
        }
    }

    /// <summary>Sends a notice to all connected players, and later to players who connect before the notice ends.</summary>
    public void Announce(ServerNoticeMessageData notice)
    {
        lock (notices)
        {
            notices.RemoveAll(one => one.endDate <= ServerTime || one.endDate == notice.endDate);
            notices.Add(notice);
        }

        foreach (var listener in Listeners) TellNotices(listener);
    }

    /// <summary>Shows a text once to every player who is connected now or connects within the given time.</summary>
    public void Tell(string textKey, TimeSpan time)
    {
        lock (notices)
            if (notices.Exists(one => one.languages == textKey && one.endDate > ServerTime)) return;
        Announce(new() { endDate = ServerTime + (long)time.TotalMilliseconds, activated = 1, languages = textKey });
    }

    /// <summary>Replaces all timed notices. Clients that have already received an old notice still show it.</summary>
    public void SetNotices(List<TimedNotice> timetable)
    {
        timedNotices = timetable;
        foreach (var listener in Listeners) TellNotices(listener);
    }

    /// <summary>Adds a player to the guild chat and notifies the client, which doesn't know yet that the guild has accepted the player.</summary>
    public void JoinGuild(int playerId, int guildId)
    {
        foreach (var listener in Listeners.Where(one => one.PlayerId == playerId))
        {
            listener.GuildId = guildId;
            listener.Tell("join_guild_room", new ChatConnector.JoinGuildRoomInfo { guildId = guildId });
        }
    }

    /// <summary>Removes a player from the guild chat. Notifies the client only if the player was banished.</summary>
    public void LeaveGuild(int playerId, bool isBanished)
    {
        foreach (var listener in Listeners.Where(one => one.PlayerId == playerId && one.GuildId != 0))
            if (isBanished) Leave(listener);
            else listener.GuildId = 0;
    }

    public void Dispose() => closed.Cancel();

    private long ServerTime => ServerCalendar.Stamp(realm.Clock());

    /// <summary>Returns the id of the player who connects, or 0 if the token is invalid. Ends the player's previous connection.</summary>
    private int Admit(ChatConnection connection, string payload)
    {
        try
        {
            var token = RecordJson.Read<ChatConnector.ConnectInfo>(payload).token;
            var id = realm.RunAlone(() => game.GetPlayer(token).Id);
            foreach (var former in Listeners.Where(one => one != connection && one.PlayerId == id)) former.End();
            return id;
        }
        catch (Exception fault) when (fault is Refusal or JsonException)
        {
            return 0;
        }
    }

    private void HandleMessage(ChatConnection from, string name, string payload)
    {
        try
        {
            switch (name)
            {
                case "login": HandleLogin(from, RecordJson.Read<ChatConnector.login>(payload)); break;
                case "chat" or "chat_guild": Speak(from, RecordJson.Read<ChatConnector.chat>(payload), name == "chat_guild"); break;
                case "join_guild_room": Join(from, RecordJson.Read<ChatConnector.JoinGuildRoomInfo>(payload).guildId); break;
                case "leave_guild_room": Leave(from); break;
            }
        }
        catch (JsonException)
        {
            // Ignore messages that can't be parsed.
        }
    }

    /// <summary>Handles the login event. Reads only the language from the event, because the event could claim to be from any player.</summary>
    private void HandleLogin(ChatConnection from, ChatConnector.login login)
    {
        from.Language = login.lang;
        TellNotices(from);
    }

    private void TellNotices(ChatConnection to)
    {
        var now = ServerTime;
        List<ServerNoticeMessageData> running = [.. timedNotices.Select((one, place) => one.In(to.Language, place))];
        lock (notices) running.AddRange(notices);
        running.RemoveAll(one => one.endDate <= now);
        if (running.Count > 0) to.Tell("notice", JsonSerializer.Serialize(RecordJson.Write(new ServerNoticeMessage { notices = running })));
    }

    /// <summary>Adds the player to the chat of the player's own guild. Refuses requests for any other guild.</summary>
    private void Join(ChatConnection from, long guildId)
    {
        // Don't handle other requests at the same time, because a player who leaves the guild at this moment could stay in the guild chat.
        var joined = realm.RunAlone(() =>
        {
            var own = realm.Players.Find(from.PlayerId)?.Account.guildId ?? 0;
            return own == guildId ? from.GuildId = own : 0;
        });
        if (joined != 0) from.Tell("join_guild_room", new ChatConnector.JoinGuildRoomInfo { guildId = joined });
        else from.Tell("leave_guild_room", new ChatConnector.LeaveGuildRoomInfo { guildId = guildId });
    }

    private static void Leave(ChatConnection from)
    {
        from.Tell("leave_guild_room", new ChatConnector.LeaveGuildRoomInfo { guildId = from.GuildId });
        from.GuildId = 0;
    }
}
