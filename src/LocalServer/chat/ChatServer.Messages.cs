using System.Diagnostics;
using Engine;
using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Chat;

/// <summary>The messages that players and computer players send.</summary>
internal sealed partial class ChatServer
{
    private const int LongestLine = 400; // The same limit as in the client's text field.
    private const int MostLines = 6; // The number of messages that a player can send per period. The client allows one less.
    private static readonly TimeSpan period = TimeSpan.FromSeconds(15);

    /// <summary>The senders and times of recent messages, for the limit per player. Reconnecting doesn't reset the limit.</summary>
    private readonly Queue<(int PlayerId, long Time)> sentLines = [];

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

    /// <summary>Saves a guild message, because clients show the saved messages when the player opens the chat.</summary>
    public void Keep(ServerChatMessage line)
    {
        realm.Guilds.TalkOf(line.guildId).Add(line);
        _ = realm.SaveAll([]);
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

    /// <summary>Returns the connections of all players who haven't blocked the speaker.</summary>
    private List<ChatConnection> ListenersTo(ulong speakerId) => realm.RunAlone(() =>
        Listeners.Where(one => realm.Players.Find(one.PlayerId)?.Contacts.blocked.Contains(speakerId) != true).ToList());
}
