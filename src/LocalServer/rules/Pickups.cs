using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>The summons with a featured hero or pet, called pickups. They change every two weeks.</summary>
internal static class Pickups
{
    private const int Days = 14;
    private const int MostPerTurn = 10; // The maximum number of pickups per turn. A turn is a period of two weeks.
    private const int TurnsKept = 26; // The number of past turns whose summons stay saved, because the clock may be wrong.

    public static List<ClientPickupRotation> Current(Call call) => OfTurn(call, TurnOf(call));

    private static int TurnOf(Call call) => (ServerCalendar.DayOf(call.Time) - DateTime.UnixEpoch).Days / Days;

    private static List<ClientPickupRotation> OfTurn(Call call, int turn) =>
    [
        MakeFeatured(call, turn, 0, CommonDrawType.Character, [.. Heroes(call).Select(row => row.Id)]),
        MakeFeatured(call, turn, 1, CommonDrawType.Pet, Pets(call)),
        MakeCustom(call, turn, 2, CommonDrawType.Character),
        MakeCustom(call, turn, 3, CommonDrawType.Pet),
    ];

    public static List<ClientCharacterData> Heroes(Call call) => call.Data.GetCharacterDataAll().FindAll(row => row.Drawable == 1);

    public static List<int> Pets(Call call) => [.. call.Data.GetPetData().Where(row => row.Grade == 1).Select(row => row.Id)];

    /// <summary>Returns the pickup. If it has ended, refuses the request with an error code that makes the client close the summon window.</summary>
    public static ClientPickupRotation Find(Call call, int drawType, int pickupId) =>
        Current(call).Find(one => one.id == pickupId && one.drawType == drawType) ?? throw new Refusal(ServerErrorCode.CHANGED_PICKUP_INFO);

    /// <summary>Mails the cards that the player has earned with past pickups (featured summons) but hasn't claimed.</summary>
    public static void EndPast(Call call)
    {
        var (trade, turn) = (call.Player.Trade, TurnOf(call));
        foreach (var count in trade.summonCounts.Where(one => one.pickupId > 0 && one.pickupId / MostPerTurn != turn))
        {
            var wishes = count.summonCount / DrawsFor(call);
            if (wishes == 0 || OfTurn(call, count.pickupId / MostPerTurn).Find(one => one.id == count.pickupId) is not { } pickup) continue;
            // If the player has cleared the choice of a featured hero or pet without making a new one, use the previous choice.
            var did = pickup.did != 0 ? pickup.did : trade.formerWishes.GetValueOrDefault(pickup.id);
            if (did == 0) continue;
            Mailbox.Send(call.Player, call.Now, "Mail_Summon",
                pickup.GetDrawType() == CommonDrawType.Pet ? RewardType.PetCard : RewardType.CharacterCard, did, wishes * CardsFor(call));
            count.summonCount -= wishes * DrawsFor(call);
        }

        // Always keep the records of the current turn, even if many later turns were recorded while the clock was ahead.
        var oldest = Math.Min(turn, trade.summonCounts.Select(static one => one.pickupId)
            .Concat(trade.customSummons.Select(static one => one.pickupId)).Concat(trade.formerWishes.Keys)
            .Select(static id => id / MostPerTurn).Distinct().OrderDescending().ElementAtOrDefault(TurnsKept));
        trade.summonCounts.RemoveAll(one => IsBefore(oldest, one.pickupId));
        trade.customSummons.RemoveAll(one => IsBefore(oldest, one.pickupId));
        foreach (var old in trade.formerWishes.Keys.Where(id => IsBefore(oldest, id)).ToList()) trade.formerWishes.Remove(old);
    }

    private static bool IsBefore(int turn, int pickupId) => pickupId > 0 && pickupId / MostPerTurn < turn;

    /// <summary>Returns the number of summons after which the player can claim cards of the featured hero or pet.</summary>
    public static int DrawsFor(Call call) => call.Data.GetGameConfigValueInt("CharacterDrawCeilingCount");

    public static int CardsFor(Call call) => call.Data.GetGameConfigValueInt("CharacterDrawCeilingCardCount");

    /// <summary>Creates the featured summon (pickup) of a two-week period. Each period features the next hero or pet in the list.</summary>
    private static ClientPickupRotation MakeFeatured(Call call, int turn, int kind, CommonDrawType type, List<int> all)
    {
        var pickup = Make(turn, kind, type, all[turn % all.Count]);
        // Keep the hero or pet that was featured when the player last summoned, even if an update has extended the table since.
        pickup.did = call.Player.Trade.formerWishes.GetValueOrDefault(pickup.id, pickup.did);
        return pickup;
    }

    /// <summary>Creates a summon for which the player chooses the featured hero or pet. Until then, none is featured.</summary>
    private static ClientPickupRotation MakeCustom(Call call, int turn, int kind, CommonDrawType type)
    {
        var pickup = Make(turn, kind, type, 0);
        pickup.isCustom = true;
        pickup.did = call.Player.Trade.customSummons.Find(one => one.pickupId == pickup.id)?.characterId ?? 0;
        return pickup;
    }

    private static ClientPickupRotation Make(int turn, int kind, CommonDrawType type, int did)
    {
        var start = DateTime.UnixEpoch.AddDays(turn * Days) - CodeHelper.ServerTimeOffset;
        return new ClientPickupRotation
        {
            drawType = (int)type,
            id = turn * MostPerTurn + kind,
            did = did,
            startDate = ServerCalendar.Stamp(start),
            endDate = ServerCalendar.Stamp(start.AddDays(Days)),
        };
    }
}
