using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;
using Engine;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;
using Microsoft.AspNetCore.Http;

namespace Karvex.LocalServer.Chat;

/// <summary>The world chat and the guild chats. Identifies a sender by the connection, because the message itself could name any player.</summary>
internal sealed class ChatServer(Realm realm, GameService game) : IDisposable
{
    private const int LongestLine = 400; // The same limit as in the client's text field.
    private const int MostLines = 6; // The number of messages that a player can send per period. The client allows one less.
    private static readonly TimeSpan period = TimeSpan.FromSeconds(15);

    private readonly ConcurrentDictionary<ChatConnection, bool> connections = [];
    private readonly CancellationTokenSource closed = new();

    /// <summary>The senders and times of recent messages, for the limit per player. Reconnecting doesn't reset the limit.</summary>
    private readonly Queue<(int PlayerId, long Time)> sentLines = [];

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

    /// <summary>
    /// Sends a message to all players in the world chat, or in the sender's guild chat. Names of computer players' guilds, for example, are
    /// translated for each player. Skips players who have blocked the sender.
    /// </summary>
    public void Send(ServerChatMessage line, bool isGuild, ChatConnection? from = null)
    {
        var listeners = ListenersTo(line.accountId).Where(one => one != from && (!isGuild || one.GuildId == line.guildId));
        foreach (var readers in listeners.GroupBy(static one => one.Language))
        {
            var payload = RecordJson.Write(ChatSpeakers.Translate(realm, line, readers.Key)); // Serialised once for each language.
            foreach (var reader in readers) reader.Tell(isGuild ? "chat_guild" : "chat", payload);
        }
    }

    /// <summary>Replaces all timed notices. Clients that have already received an old notice still show it.</summary>
    public void SetNotices(List<TimedNotice> timetable)
    {
        timedNotices = timetable;
        foreach (var listener in Listeners) TellNotices(listener);
    }

    /// <summary>Removes a player from the guild chat. Notifies the client only if the player was banished.</summary>
    public void LeaveGuild(int playerId, bool isBanished)
    {
        foreach (var listener in Listeners.Where(one => one.PlayerId == playerId && one.GuildId != 0))
            if (isBanished) Leave(listener);
            else listener.GuildId = 0;
    }

    public void Dispose() => closed.Cancel();

    /// <summary>Returns the connections of all players who haven't blocked the speaker.</summary>
    private List<ChatConnection> ListenersTo(ulong speakerId) => realm.RunAlone(() =>
        Listeners.Where(one => realm.Players.Find(one.PlayerId)?.Contacts.blocked.Contains(speakerId) != true).ToList());

    private long ServerTime => Rules.ServerCalendar.Stamp(realm.Clock());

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

    /// <summary>Sends a player's message to the other players in the same chat. The sender's client shows the message by itself.</summary>
    private void Speak(ChatConnection from, ChatConnector.chat said, bool isGuild)
    {
        said.msg = CodeHelper.DropInvisible(said.msg);
        if (!IsFit(said.msg) || !MaySpeak(from.PlayerId)) return;
        var line = realm.RunAlone(() => MakeLine(from, said, isGuild));
        if (line != null) Send(line, isGuild, from);
    }

    private static bool IsFit(string text) => text.Length > 0 && Names.Fits(text, LongestLine) && !text.Any(char.IsControl);

    private bool MaySpeak(int playerId)
    {
        lock (sentLines)
        {
            while (sentLines.TryPeek(out var first) && Stopwatch.GetElapsedTime(first.Time) > period) sentLines.Dequeue();
            if (sentLines.Count(line => line.PlayerId == playerId) >= MostLines) return false;
            sentLines.Enqueue((playerId, Stopwatch.GetTimestamp()));
            return true;
        }
    }

    private ServerChatMessage? MakeLine(ChatConnection from, ChatConnector.chat said, bool isGuild)
    {
        if (realm.Players.Find(from.PlayerId) is not { HasAccount: true } player) return null;
        var (account, guild) = (player.Account, realm.Guilds.CardOf(player.Account.guildId));
        if (isGuild && (guild.id == 0 || from.GuildId != guild.id)) return null;
        var line = new ServerChatMessage
        {
            accountId = account.id,
            name = account.nickName,
            msg = said.msg,
            chatLang = said.from?.lang ?? from.Language,
            guildId = guild.id,
            guildName = guild.name,
            profilePortraitId = account.profilePortraitId,
            accountTitleId = account.accountTitleId,
        };
        if (isGuild) Keep(line);
        return line;
    }

    /// <summary>Saves a guild message, because clients show the saved messages when the player opens the chat.</summary>
    public void Keep(ServerChatMessage line)
    {
        realm.Guilds.TalkOf(line.guildId).Add(line);
        _ = realm.SaveAll([]);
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
