/*
 * Reads the first player's balances right before and after each request that the relay passes on,
 * and takes every drop as its price. The path goes into Payments, while LastPrice is replaced only
 * by a request that cost something, so it may belong to an earlier request than the latest one.
 */
using Engine.Tests;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Tests;

/// <summary>Records the requests that have cost the first player goods, or attempts in some battle modes.</summary>
internal sealed class Till(GameServer server) : Relay(server)
{
    private readonly GameServer server = server;

    public List<string> Payments { get; } = [];

    /// <summary>The goods and attempts that the last payment has taken, and their amounts.</summary>
    public Dictionary<string, long> LastPrice { get; private set; } = [];

    private Player Player => server.Realm.Players.Find(1)!;

    protected override TestAnswer Pass(TestRequest request)
    {
        var before = Purse();
        var answer = Ask(request);
        var after = Purse();
        // With 300 gems before and 120 after, the price is 180 gems. An item that is missing
        // afterwards counts as 0, so using up the last 5 gives 5. Gains come out negative and are
        // dropped.
        var price = before.Select(one => (one.Key, Value: one.Value - after.GetValueOrDefault(one.Key))).Where(static one => one.Value > 0).ToDictionary();
        if (price.Count == 0) return answer;
        LastPrice = price;
        Payments.Add(request.Path);
        return answer;
    }

    private Dictionary<string, long> Purse()
    {
        var (account, modes) = (Player.Account, Player.Modes);
        var purse = Player.Pack.items.ToDictionary(static item => $"item {item.itemDid}", static item => (long)item.stackCount);
        (purse["gems"], purse["gold"], purse["experience"]) = (account.GetTotalGem(), account.gold, account.characterExp);
        (purse["provisions"], purse["friendship"]) = (account.entrancePoint, account.friendshipPoint);
        foreach (var one in modes.dailyDungeons) purse[$"dungeon {one.entranceType}"] = one.entranceCount;
        // The sum falls whichever of the two counters pays for an attempt.
        foreach (var one in modes.pvp) purse[$"duel {one.pvpType}"] = one.entranceCount + one.additionalEntranceCount;
        return purse;
    }
}
