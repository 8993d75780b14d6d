using System.Collections.Concurrent;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>The cards of all accounts, always in memory. Only requests that run alone may look at them.</summary>
internal sealed class PlayerCards(Vault vault)
{
    private readonly ConcurrentDictionary<int, PlayerCard> cards = [];

    public IEnumerable<PlayerCard> All => cards.Select(static one => one.Value);

    /// <summary>Starts anew from what is on disk. Accounts from before there were cards get theirs.</summary>
    public void ReadAll(IEnumerable<int> accounts)
    {
        var saved = vault.ReadAll(nameof(PlayerCard));
        cards.Clear();
        foreach (var (id, text) in saved) cards[id] = Json.Read<PlayerCard>(text);
        vault.Save([.. accounts.Where(id => !cards.ContainsKey(id)).Select(id => Renew(new Player(id, vault)))]);
    }

    /// <param name="changes">Of the player's chapters.</param>
    /// <returns>What must be saved with them.</returns>
    public Row? Follow(Player player, List<Row> changes) =>
        changes.Exists(static row => PlayerCard.Sources.Contains(row.Name)) ? Renew(player) : null;

    private Row Renew(Player player)
    {
        if (player.IsErased) return new Row(player.Id, nameof(PlayerCard), null).Then(() => cards.TryRemove(player.Id, out _));
        var card = player.MakeCard();
        return new Row(player.Id, nameof(PlayerCard), Json.Write(card)).Then(() => cards[player.Id] = card);
    }
}
