using System.Collections.Concurrent;
using Karvex.LocalServer.Storage;

namespace Karvex.LocalServer.Players;

/// <summary>The cards of all accounts, which are always in memory. Read them only within <c>Realm.RunAlone</c>.</summary>
internal sealed class PlayerCards(Vault vault)
{
    private readonly ConcurrentDictionary<int, PlayerCard> cards = [];

    public IEnumerable<PlayerCard> All => cards.Select(static one => one.Value);

    /// <summary>
    /// Reloads all cards from the database. If an earlier version has saved an account without a card, or with a card that has other fields, a new
    /// card is created.
    /// </summary>
    public void ReadAll(IEnumerable<int> accounts)
    {
        var saved = vault.ReadAll(nameof(PlayerCard));
        cards.Clear();
        foreach (var (id, text) in saved)
        {
            var card = Json.Read<PlayerCard>(text);
            if (Json.Write(card).AsSpan().SequenceEqual(text)) cards[id] = card;
        }

        vault.Save([.. accounts.Where(id => !cards.ContainsKey(id)).Select(id => Renew(new Player(id, vault)))]);
    }

    /// <summary>Renews the player's <see cref="PlayerCard"/> if one of the changes may affect it.</summary>
    /// <param name="changes">The player's changed database rows.</param>
    /// <returns>
    /// The card's database row, which must be saved with the changes, or null if no change affects the card. The card in memory stays the same until
    /// the vault has accepted the row.
    /// </returns>
    public Row? Follow(Player player, List<Row> changes) =>
        changes.Exists(static row => PlayerCard.Sources.Contains(row.Name)) ? Renew(player) : null;

    private Row Renew(Player player)
    {
        if (player.IsErased) return new Row(player.Id, nameof(PlayerCard), null).Then(() => cards.TryRemove(player.Id, out _));
        var card = player.MakeCard();
        return new Row(player.Id, nameof(PlayerCard), Json.Write(card)).Then(() => cards[player.Id] = card);
    }
}
