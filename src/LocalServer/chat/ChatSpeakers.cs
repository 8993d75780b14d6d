using System.Text.Json;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Chat;

/// <summary>Computer players who say something now and then, each listener in its own language.</summary>
internal sealed class ChatSpeakers : IDisposable
{
    private const int ShortestPause = 20, LongestPause = 70; // Seconds.
    private const int Remembered = 10; // Lines that are not said again so soon.

    private readonly Realm realm;
    private readonly ChatServer chat;
    private readonly Random chance = new(); // Talk decides nothing; the draws of the game stay as the seed gives them.
    private readonly Timer timer;
    private readonly Queue<int> worldLines = [], guildLines = []; // The numbers of those said last.

    public ChatSpeakers(Realm realm, ChatServer chat)
    {
        (this.realm, this.chat) = (realm, chat);
        timer = new Timer(_ => Speak());
        WaitForNext();
    }

    /// <summary>Ends when nobody speaks any more.</summary>
    public void Dispose() => timer.DisposeAsync().AsTask().Wait();

    private void WaitForNext() => timer.Change(TimeSpan.FromSeconds(chance.Next(ShortestPause, LongestPause)), Timeout.InfiniteTimeSpan);

    public void Speak()
    {
        try
        {
            if (chat.Listeners.Any()) SpeakToAll();
        }
        catch (Exception fault) when (fault is SqliteException or JsonException)
        {
            // Whom the listeners have blocked cannot be read just now.
        }

        WaitForNext();
    }

    private void SpeakToAll()
    {
        var everybody = realm.ComputerPlayers.All;
        SpeakAs(everybody[chance.Next(everybody.Count)], "chat", "Chat_World_", worldLines, static _ => true);
        foreach (var guildId in chat.Listeners.Select(one => one.GuildId).Where(id => id != 0).Distinct().ToList()) SpeakInGuild(guildId);
    }

    private void SpeakInGuild(int guildId)
    {
        var members = realm.RunAlone(() => realm.Guilds.Find(guildId)?.members.ConvertAll(one => one.memberId)) ?? [];
        var speakers = members.Select(realm.ComputerPlayers.Find).OfType<Person>().ToList();
        if (speakers.Count > 0)
            SpeakAs(speakers[chance.Next(speakers.Count)], "chat_guild", "Chat_Guild_", guildLines, one => one.GuildId == guildId, guildId);
    }

    private void SpeakAs(Person speaker, string channel, string texts, Queue<int> said, Func<ChatConnection, bool> isMeant, int guildId = 0)
    {
        var key = texts + ChooseLine(realm.Texts.CountOf(texts), said);
        foreach (var listener in chat.ListenersTo((ulong)speaker.Id).Where(isMeant)) listener.Tell(channel, new ServerChatMessage
        {
            accountId = (ulong)speaker.Id,
            name = speaker.Name,
            msg = realm.Texts.Get(key, listener.Language),
            chatLang = listener.Language,
            profilePortraitId = speaker.PortraitId,
            guildId = guildId,
            guildName = realm.Guilds.CardOf(guildId).name,
        });
    }

    private int ChooseLine(int count, Queue<int> said)
    {
        while (said.Count > Math.Min(count - 1, Remembered)) said.Dequeue();
        int[] unsaid = [.. Enumerable.Range(1, count).Except(said)];
        var line = unsaid[chance.Next(unsaid.Length)];
        said.Enqueue(line);
        return line;
    }
}
