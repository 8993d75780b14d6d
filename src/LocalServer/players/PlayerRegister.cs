using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>An index of all players by id, token, sign-in identity and name. Updated when changes to this data are saved.</summary>
internal sealed class PlayerRegister
{
    private readonly Vault vault;
    private readonly PlayerCards cards;
    private readonly ConcurrentDictionary<int, Player> players = [];
    private readonly Dictionary<string, int> tokens = [];
    private readonly Dictionary<(int, string), int> identities = [];
    private readonly Dictionary<string, int> names = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<int, Keys> known = [];
    private int lastId;

    public PlayerRegister(Vault vault)
    {
        (this.vault, cards) = (vault, new PlayerCards(vault));
        ReadAll();
    }

    /// <summary>
    /// The latest responses to clients that weren't signed in or have deleted their account, kept in case a request is repeated. Use them only within
    /// <c>Realm.RunAlone</c>.
    /// </summary>
    public SavedResponses AnonymousResponses { get; private set; } = null!;

    /// <summary>The number of accounts.</summary>
    public int Count => names.Count;

    /// <summary>The cards of all accounts.</summary>
    public IEnumerable<PlayerCard> Cards => cards.All;

    /// <summary>The players who have rated heroes, or written or liked comments. Doesn't load the other players.</summary>
    public IEnumerable<Player> Critics => known.Where(one => one.Value.IsCritic).Select(one => Find(one.Key)!);

    public Player? Find(int id) => known.ContainsKey(id) ? players.GetOrAdd(id, key => new Player(key, vault)) : null;

    /// <summary>Unloads the parts of the players' state that haven't been used since the previous call.</summary>
    /// <remarks>Keeps the player objects in memory, because the parts that have been used may contain changes that aren't on disk yet.</remarks>
    public void UnloadUnused()
    {
        foreach (var (_, player) in players) player.UnloadUnused();
    }

    /// <param name="isFormer">Whether the token was valid until the player signed in again.</param>
    public Player? FindByToken(string token, out bool isFormer)
    {
        isFormer = false;
        if (token.Length == 0 || !tokens.TryGetValue(HashOf(token), out var id)) return null;
        isFormer = id < 0;
        return isFormer ? null : Find(id);
    }

    public Player? FindByIdentity(int platformType, string platformId) =>
        identities.TryGetValue((platformType, platformId), out var id) ? Find(id) : null;

    /// <summary>Finds a player by name, ignoring case.</summary>
    public Player? FindByName(string name) => names.TryGetValue(name, out var id) ? Find(id) : null;

    /// <summary>Creates a player. Other requests can find the player once the sign-in identity is saved.</summary>
    public Player Create() => new(++lastId, vault);

    /// <summary>Returns a new token of 256 random bits, which can't be guessed.</summary>
    public static string MakeToken() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    public static string HashOf(string token) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    /// <summary>Reloads all players from the database.</summary>
    public void ReadAll()
    {
        var saved = vault.ReadAll(nameof(Identity));
        players.Clear();
        AnonymousResponses = new SavedResponses(0, static _ => null);
        foreach (var id in known.Keys.ToList()) Forget(id);
        foreach (var (id, text) in saved) Learn(id, Json.Read<Identity>(text));
        cards.ReadAll(names.Values);
    }

    /// <summary>Returns the rows to save for the player. Other requests see the changes once the vault has accepted the rows.</summary>
    public IEnumerable<Row> FindChanges(Player player)
    {
        List<Row> changes = [.. player.FindChanges()];
        return cards.Follow(player, changes) is { } card ? [.. changes, card] : changes;
    }

    /// <summary>Returns the rows to save after a request that ran within <c>Realm.RunAlone</c>. Only such requests may change indexed data.</summary>
    public IEnumerable<Row> FindAllChanges(Player player) =>
        FindChanges(player).Select(row => row.Name == nameof(Identity) ? row.Then(() => Follow(player)) : row);

    /// <summary>Updates the player's entries in the index.</summary>
    private void Follow(Player player)
    {
        Forget(player.Id);
        players.TryRemove(player.Id, out _);
        if (player.IsErased) return;
        players[player.Id] = player;
        Learn(player.Id, player.Identity);
    }

    private void Learn(int id, Identity identity)
    {
        var keys = known[id] = new Keys([.. identity.links.Select(link => (link.platformType, link.platformId))],
            identity.token, [.. identity.formerTokens], identity.nickName, identity.isCritic);
        foreach (var link in keys.Links) identities[link] = id;
        if (keys.Token.Length > 0) tokens[keys.Token] = id;
        foreach (var former in keys.FormerTokens) tokens[former] = -id;
        if (keys.Name.Length > 0) names[keys.Name] = id;
        lastId = Math.Max(lastId, id);
    }

    private void Forget(int id)
    {
        if (!known.Remove(id, out var keys)) return;
        // Only remove identities that still belong to this player, because the same request may have moved an identity to another player.
        foreach (var link in keys.Links.Where(link => identities.GetValueOrDefault(link) == id)) identities.Remove(link);
        tokens.Remove(keys.Token);
        foreach (var former in keys.FormerTokens) tokens.Remove(former);
        names.Remove(keys.Name);
    }

    private sealed record Keys(List<(int, string)> Links, string Token, List<string> FormerTokens, string Name, bool IsCritic);
}
