using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;
using Engine;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.Rules;
using Microsoft.AspNetCore.Http;

namespace Karvex.LocalServer.Chat;

/// <summary>
/// World and guild talk. Who speaks is known from the token of the connection alone; what a line says of its speaker is not read.
/// </summary>
internal sealed class ChatServer(Realm realm, GameService game) : IDisposable
{
    private const int LongestLine = 400; // As in the client's field.
    private const int MostLines = 6; // In the period below; the client allows one less.
    private static readonly TimeSpan period = TimeSpan.FromSeconds(15);

    private readonly ConcurrentDictionary<ChatConnection, bool> connections = [];
    private readonly CancellationTokenSource closed = new();

    /// <summary>Of the last period. They count for the player: whoever connects anew may not say more.</summary>
    private readonly Queue<(int PlayerId, long Time)> sentLines = [];

    private readonly List<ServerNoticeMessageData> notices = [];
    private List<TimedNotice> timedNotices = [];

    public IEnumerable<ChatConnection> Listeners => connections.Keys.Where(one => one.PlayerId != 0);

    /// <summary>All but those who have blocked the speaker.</summary>
    public List<ChatConnection> ListenersTo(ulong speakerId) => realm.RunAlone(() =>
        Listeners.Where(one => realm.Players.Find(one.PlayerId)?.Contacts.blocked.Contains(speakerId) != true).ToList());

    public async Task Serve(HttpContext context)
    {
        using var web = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new ChatConnection(web);
        connections[connection] = true;
        try
        {
            await connection.Run(payload => Admit(connection, payload), Hear, closed.Token);
        }
        finally
        {
            connections.TryRemove(connection, out _);
        }
    }

    /// <summary>To everybody now and to whoever comes before it ends.</summary>
    public void Announce(ServerNoticeMessageData notice)
    {
        lock (notices)
        {
            notices.RemoveAll(one => one.endDate <= ServerTime || one.endDate == notice.endDate);
            notices.Add(notice);
        }

        foreach (var listener in Listeners) TellNotices(listener);
    }

    /// <summary>Shows a text of the game once to everybody who is here or comes within this time.</summary>
    public void Tell(string textKey, TimeSpan time)
    {
        lock (notices)
            if (notices.Exists(one => one.languages == textKey && one.endDate > ServerTime)) return;
        Announce(new() { endDate = ServerTime + (long)time.TotalMilliseconds, activated = 1, languages = textKey });
    }

    /// <summary>In place of those that were set before. A client goes on with what it has heard.</summary>
    public void SetNotices(List<TimedNotice> timetable)
    {
        timedNotices = timetable;
        foreach (var listener in Listeners) TellNotices(listener);
    }

    /// <summary>A player is no longer in the guild. Only to who was sent home is that news.</summary>
    public void LeaveGuild(int playerId, bool isBanished)
    {
        foreach (var listener in Listeners.Where(one => one.PlayerId == playerId && one.GuildId != 0))
            if (isBanished) Leave(listener);
            else listener.GuildId = 0;
    }

    public void Dispose() => closed.Cancel();

    private long ServerTime => Rules.ServerCalendar.Stamp(realm.Clock());

    /// <summary>An account talks through one connection, the last one.</summary>
    private int Admit(ChatConnection connection, string payload)
    {
        try
        {
            var token = RecordJson.Read<ChatConnector.ConnectInfo>(payload).token;
            var id = realm.RunAlone(() => game.WhoseIs(token).Id);
            foreach (var former in Listeners.Where(one => one != connection && one.PlayerId == id)) former.End();
            return id;
        }
        catch (Exception fault) when (fault is Refusal or JsonException)
        {
            return 0;
        }
    }

    private void Hear(ChatConnection from, string name, string payload)
    {
        try
        {
            switch (name)
            {
                case "login": Greet(from, RecordJson.Read<ChatConnector.login>(payload)); break;
                case "chat" or "chat_guild": Speak(from, RecordJson.Read<ChatConnector.chat>(payload), name == "chat_guild"); break;
                case "join_guild_room": Join(from, RecordJson.Read<ChatConnector.JoinGuildRoomInfo>(payload).guildId); break;
                case "leave_guild_room": Leave(from); break;
            }
        }
        catch (JsonException)
        {
            // What cannot be read was never said.
        }
    }

    /// <summary>The event proves nothing; it only tells the language.</summary>
    private void Greet(ChatConnection from, ChatConnector.login login)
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

    /// <summary>The sender is left out: its client shows its own line by itself.</summary>
    private void Speak(ChatConnection from, ChatConnector.chat said, bool isGuild)
    {
        said.msg = CodeHelper.DropInvisible(said.msg);
        if (!IsFit(said.msg) || !MaySpeak(from.PlayerId)) return;
        var line = realm.RunAlone(() => MakeLine(from, said, isGuild));
        if (line == null) return;
        var payload = RecordJson.Write(line); // Once for all who listen.
        foreach (var listener in ListenersTo(line.accountId))
            if (listener != from && (!isGuild || listener.GuildId == line.guildId)) listener.Tell(isGuild ? "chat_guild" : "chat", payload);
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

    /// <summary>Whoever opens the chat sees the guild's talk as it was kept, whatever has been heard of it.</summary>
    public void Keep(ServerChatMessage line)
    {
        realm.Guilds.TalkOf(line.guildId).Add(line);
        _ = realm.SaveAll([]);
    }

    /// <summary>Only into the own guild's. A second time changes nothing.</summary>
    private void Join(ChatConnection from, long guildId)
    {
        // Within the turn: who leaves the guild meanwhile must leave the room after this.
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
