using System.Collections.Concurrent;
using Karvex.LocalServer.People;
using Karvex.LocalServer.Players;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Guilds;

/// <summary>
/// All guilds. Use <see cref="Guild"/> objects only within <c>Realm.RunAlone</c>. The guilds' cards (name, emblem and greeting) can be read at any
/// time.
/// </summary>
internal sealed class GuildRegister
{
    private readonly Vault vault;
    private readonly Dictionary<int, (Chapter<Guild> Guild, Chapter<GuildTalk> Talk)> guilds = [];
    private readonly ConcurrentDictionary<int, ServerGuild> cards = [];

    /// <summary>The highest guild id so far. The server doesn't reuse ids while it runs, because a guild's deletion may not be saved yet.</summary>
    private int lastId;

    public GuildRegister(Vault vault)
    {
        this.vault = vault;
        ReadAll();
    }

    /// <summary>The cards of all guilds that have members.</summary>
    public IEnumerable<ServerGuild> Cards => cards.Values.Where(static card => card.memberCount > 0);

    public IEnumerable<Guild> All => guilds.Values.Select(one => one.Guild.Content);

    /// <summary>Returns the card of a guild, or an empty card with id 0 if the guild doesn't exist.</summary>
    public ServerGuild CardOf(int id) => cards.GetValueOrDefault(id) ?? new ServerGuild();

    public Guild? Find(int id) => guilds.TryGetValue(id, out var chapters) ? chapters.Guild.Content : null;

    public GuildTalk TalkOf(int id) => guilds[id].Talk.Content;

    public Guild Create(string name)
    {
        var guild = Open(lastId + 1);
        (guild.card.id, guild.card.name) = (lastId, name);
        return guild;
    }

    public List<Row> FindChanges()
    {
        var rows = new List<Row>();
        foreach (var (id, (guild, talk)) in guilds)
        {
            if (guild.FindChange(-id) is { } change)
            {
                if (guild.Seen.IsOver)
                {
                    rows.AddRange([new Row(-id, guild.Name, null).Then(() => Remove(id)), new Row(-id, talk.Name, null)]);
                    continue;
                }

                var card = CardIn(change.Text!);
                rows.Add(change.Then(() => cards[id] = card));
            }

            if (talk.FindChange(-id) is { } lines) rows.Add(lines);
        }

        return rows;
    }

    /// <summary>Sets the guild id of all computer players, because it isn't saved with them.</summary>
    public void Mark(ComputerPlayers players)
    {
        foreach (var (id, (guild, _)) in guilds)
            foreach (var member in guild.Content.members)
                if (players.Find(member.memberId) is { } player) player.GuildId = id;
    }

    public void Undo()
    {
        foreach (var (id, (guild, talk)) in guilds.ToList())
        {
            guild.Undo();
            talk.Undo();
            if (!cards.ContainsKey(id)) guilds.Remove(id); // A guild without a card was created by the undone request.
        }
    }

    public void ReadAll()
    {
        var saved = vault.ReadAll(nameof(Guild));
        guilds.Clear();
        cards.Clear();
        foreach (var (owner, text) in saved)
        {
            Open(-owner);
            cards[-owner] = CardIn(text);
        }
    }

    /// <summary>
    /// Reads the card from a guild's saved state. The guild's own card isn't used, because a request can change it and then be refused.
    /// </summary>
    private static ServerGuild CardIn(byte[] guild) => Json.Read<Guild>(guild).card;

    private void Remove(int id)
    {
        guilds.Remove(id);
        cards.TryRemove(id, out _);
    }

    private Guild Open(int id)
    {
        lastId = Math.Max(lastId, id);
        var chapters = (new Chapter<Guild>(nameof(Guild), name => vault.Read(-id, name)),
            new Chapter<GuildTalk>(nameof(GuildTalk), name => vault.Read(-id, name)));
        guilds[id] = chapters;
        return chapters.Item1.Content;
    }
}
