/*
 * Checks a summon request, takes its tickets and draws cards, either from the whole pool or with
 * one featured pickup. The constructor chooses the pool and the pickup, which decide the ticket in
 * Pay and the odds in Draw. Draw neither charges nor hands out anything, so the caller must call
 * Pay and give the cards.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Draws the cards of a summon, with the probabilities that the client shows to the player.</summary>
internal sealed class Summons
{
    private readonly Call call;
    private readonly CommonDrawType type;
    /// <summary>
    /// Null for an ordinary summon, which is requested with pickup id 0.
    /// </summary>
    private readonly ClientPickupRotation? pickup;
    private readonly List<int> all;

    public Summons(Call call, CommonDrawType type, int drawType, int pickupId)
    {
        Refusal.Unless(drawType == (int)type);
        (this.call, this.type) = (call, type);
        all = type == CommonDrawType.Character ? [.. Pickups.Heroes(call).Select(row => row.Id)] : Pickups.Pets(call);
        if (pickupId == 0) return;
        pickup = Pickups.Find(call, drawType, pickupId);
        Refusal.If(pickup.did == 0);
    }

    public bool IsCustom => pickup is { isCustom: true };

    /// <summary>Takes a ticket for each summon, and counts the summons.</summary>
    public ServerSummonCount Pay(int draws)
    {
        // Refuses numbers of draws that DrawCountType doesn't define before any ticket is taken.
        Refusal.Unless(Enum.IsDefined((DrawCountType)draws));
        call.Goods.PayItem(Ticket, draws);
        var count = CountOf(call, pickup?.id ?? 0);
        count.summonCount += draws;
        if (pickup != null) call.Player.Trade.formerWishes[pickup.id] = pickup.did;
        return count;
    }

    /// <summary>
    /// Adds a missing counter to the player's list, so increments of the result are kept. Ordinary
    /// summons share the counter with id 0.
    /// </summary>
    public static ServerSummonCount CountOf(Call call, int pickupId)
    {
        var counts = call.Player.Trade.summonCounts;
        var count = counts.Find(one => one.pickupId == pickupId);
        if (count == null) counts.Add(count = new ServerSummonCount { pickupId = pickupId });
        return count;
    }

    public (int Did, int Cards, bool IsSpecial) Draw()
    {
        // After a miss, the featured id is left out of the pool, or its total chance would exceed
        // the configured rate.
        var did = pickup != null && call.Chance.Hits(call.Data.GetGameConfigValueInt("PickupCharacterDrawRate"))
            ? pickup.did
            : call.Chance.Pick(pickup == null ? all : all.FindAll(one => one != pickup.did));
        var cards = call.Chance.Pick(call.Data.GetDrawCountRate(type), row => row.Rate).Count;
        return (did, cards, cards == call.Data.GetGameConfigValueInt("MaxSpecialSummonCount"));
    }

    private ItemType Ticket => pickup == null ? SummonTickets.Ordinary(type) : SummonTickets.Featured(type, pickup.isCustom);
}
