using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>
/// Finds players by id, token, sign-in identity and name. Their own records decide; what is found here follows them after every
/// request that runs alone.
/// </summary>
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

    /// <summary>To those who had not signed in yet, and to those who have ended their account. Only requests that run alone may look at them.</summary>
    public GivenAnswers GivenToStrangers { get; private set; } = null!;

    /// <summary>The number of accounts.</summary>
    public int Count => names.Count;

    /// <summary>Everybody with an account.</summary>
    public IEnumerable<PlayerCard> Cards => cards.All;

    /// <summary>Those who have said something about heroes. Nobody needs to ask all the others.</summary>
    public IEnumerable<Player> Critics => known.Where(one => one.Value.IsCritic).Select(one => Find(one.Key)!);

    public Player? Find(int id) => known.ContainsKey(id) ? players.GetOrAdd(id, key => new Player(key, vault)) : null;

    /// <summary>See <see cref="Player.ForgetUnwanted"/>. The players themselves stay: whoever has found one must not miss what another does.</summary>
    public void ForgetUnwanted()
    {
        foreach (var (_, player) in players) player.ForgetUnwanted();
    }

    /// <param name="isFormer">The token was valid until the player signed in on another device.</param>
    public Player? FindByToken(string token, out bool isFormer)
    {
        isFormer = false;
        if (token.Length == 0 || !tokens.TryGetValue(HashOf(token), out var id)) return null;
        isFormer = id < 0;
        return isFormer ? null : Find(id);
    }

    public Player? FindByIdentity(int platformType, string platformId) =>
        identities.TryGetValue((platformType, platformId), out var id) ? Find(id) : null;

    /// <summary>Names that differ only in case are one.</summary>
    public Player? FindByName(string name) => names.TryGetValue(name, out var id) ? Find(id) : null;

    /// <summary>It is found only once it has an identity.</summary>
    public Player Create() => new(++lastId, vault);

    /// <summary>A token of the caller's making is never one of ours: they are 256 random bits.</summary>
    public static string MakeToken() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    public static string HashOf(string token) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    /// <summary>Starts anew from what is on disk. If that cannot be read, everybody is still known.</summary>
    public void ReadAll()
    {
        var saved = vault.ReadAll(nameof(Identity));
        players.Clear();
        GivenToStrangers = new GivenAnswers(0, static _ => null);
        foreach (var id in known.Keys.ToList()) Forget(id);
        foreach (var (id, text) in saved) Learn(id, Json.Read<Identity>(text));
        cards.ReadAll(names.Values);
    }

    /// <summary>What must be saved of the player. Everybody sees it once the vault has it.</summary>
    public IEnumerable<Row> FindChanges(Player player)
    {
        List<Row> changes = [.. player.FindChanges()];
        return cards.Follow(player, changes) is { } card ? [.. changes, card] : changes;
    }

    /// <summary>The same for requests that run alone. Only they may change how a player is found.</summary>
    public IEnumerable<Row> FindAllChanges(Player player) =>
        FindChanges(player).Select(row => row.Name == nameof(Identity) ? row.Then(() => Follow(player)) : row);

    /// <summary>Finds the player by what its records say now.</summary>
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
        // Somebody else may have taken over what leads to the player, in the same request.
        foreach (var link in keys.Links.Where(link => identities.GetValueOrDefault(link) == id)) identities.Remove(link);
        tokens.Remove(keys.Token);
        foreach (var former in keys.FormerTokens) tokens.Remove(former);
        names.Remove(keys.Name);
    }

    private sealed record Keys(List<(int, string)> Links, string Token, List<string> FormerTokens, string Name, bool IsCritic);
}
