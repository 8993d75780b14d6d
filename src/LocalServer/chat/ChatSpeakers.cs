using System.Text.Json;
using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Rules;
using Microsoft.Data.Sqlite;

namespace Karvex.LocalServer.Chat;

/// <summary>Lets computer players write in the chat now and then. Players see these messages in their own language.</summary>
internal sealed class ChatSpeakers : IDisposable
{
    private const int ShortestPause = 20, LongestPause = 70; // In seconds.
    private const string WorldTexts = "Chat_World_", GuildTexts = "Chat_Guild_"; // Prefixes of text keys.

    private readonly Realm realm;
    private readonly ChatServer chat;
    private readonly Random chance = new(); // Separate from the server's random source, because the chat must not change the results of a seed.
    private readonly Timer timer;
    private readonly Queue<string> worldLines = []; // The recent messages of computer players in the world chat.

    public ChatSpeakers(Realm realm, ChatServer chat)
    {
        (this.realm, this.chat) = (realm, chat);
        timer = new Timer(_ => Speak());
        WaitForNext();
    }

    /// <summary>Stops the timer, and waits until a running call of <see cref="Speak"/> has ended.</summary>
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
            // Skip the remaining messages this time, because the players' block lists or the guild's last messages can't be read from the database.
        }

        WaitForNext();
    }

    /// <summary>
    /// Translates the name of the sender's guild. If the sender is a computer player, also translates the message, which is saved as a text key, and
    /// adds the sender's name.
    /// </summary>
    public static ServerChatMessage Translate(Realm realm, ServerChatMessage line, int language)
    {
        var copy = line.DeepClone();
        copy.guildName = ComputerGuilds.Translate(realm.Texts, line.guildName, language);
        if (realm.ComputerPlayers.Find(line.accountId) is not { } speaker) return copy;
        (copy.name, copy.msg, copy.chatLang) = (speaker.NameIn(realm.Texts, language), realm.Texts.Get(line.msg, language), language);
        return copy;
    }

    private void SpeakToAll()
    {
        var toAll = MakeLine(realm.ComputerPlayers.All, WorldTexts, worldLines);
        worldLines.Enqueue(toAll.msg);
        if (worldLines.Count > realm.Texts.CountOf(WorldTexts)) worldLines.Dequeue();
        chat.Send(toAll, isGuild: false);
        foreach (var guildId in chat.Listeners.Select(one => one.GuildId).Where(id => id != 0).Distinct().ToList())
            if (realm.RunAlone(() => SpeakInGuild(guildId)) is { } line) chat.Send(line, isGuild: true);
    }

    /// <summary>Creates and saves a chat message from one of the guild's computer players. Returns null if the guild has none.</summary>
    private ServerChatMessage? SpeakInGuild(int guildId)
    {
        var members = realm.Guilds.Find(guildId)?.members ?? [];
        var speakers = members.Select(one => realm.ComputerPlayers.Find(one.memberId)).OfType<Person>().ToList();
        if (speakers.Count == 0) return null;
        var line = MakeLine(speakers, GuildTexts, realm.Guilds.TalkOf(guildId).lines.Select(static one => one.msg), guildId);
        chat.Keep(line);
        return line;
    }

    private ServerChatMessage MakeLine(List<Person> speakers, string texts, IEnumerable<string> said, int guildId = 0)
    {
        var speaker = speakers[chance.Next(speakers.Count)];
        speaker.LastSeen = ServerCalendar.Stamp(realm.Clock());
        return new ServerChatMessage
        {
            accountId = (ulong)speaker.Id,
            msg = ChooseLine(texts, said),
            profilePortraitId = speaker.PortraitId,
            guildId = guildId,
            guildName = realm.Guilds.CardOf(guildId).name,
        };
    }

    private string ChooseLine(string texts, IEnumerable<string> said)
    {
        var all = Enumerable.Range(1, realm.Texts.CountOf(texts)).Select(number => texts + number).ToList();
        // Exclude the texts that computer players used most recently, up to three quarters of all. Ignore the messages of real players.
        var unsaid = all.Except(said.Where(all.Contains).TakeLast(all.Count * 3 / 4)).ToList();
        return unsaid[chance.Next(unsaid.Count)];
    }
}
