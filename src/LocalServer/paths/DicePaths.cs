/*
 * Rolls and locks the dice lines of heroes. The lines of all the player's heroes are in one roster
 * list and are identified by hero and order. Roll creates missing lines and rerolls the unlocked
 * ones for a price that depends on the number of locks, which ToggleLock sets.
 */
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Paths;

/// <summary>Handles the dice lines of heroes, which are random stat bonuses that players roll.</summary>
internal static class DicePaths
{
    public static void Add(Routes routes)
    {
        routes.Add<DiceCharacterStatusRequest, DiceCharacterStatusResponse>("/character/diceCharacterStatus", Roll);
        routes.Add<ToggleLockCharacterDiceStatusRequest, ToggleLockCharacterDiceStatusResponse>("/character/toggleLockCharacterStatus", ToggleLock);
    }

    /// <summary>Rolls all stats that aren't locked. If all are locked, the request is refused, which also ends automatic rolling.</summary>
    private static DiceCharacterStatusResponse Roll(Call call, DiceCharacterStatusRequest request)
    {
        var hero = HeroPaths.FindOwned(call, request.characterId);
        var lines = call.Player.Roster.diceStatus;
        // This is a separate list with the same line objects, so changes to a line are saved, but
        // lines added below don't appear in it.
        var known = lines.FindAll(line => line.characterDid == hero.characterId);
        // The hero's grade decides how many lines are open. Without a row for the grade there are
        // none, and the check below refuses the roll.
        var open = call.Data.GetCharacterPromotion(hero.grade)?.DiceStatusCount ?? 0;
        var locked = known.Count(line => line.isLock);
        Refusal.Unless(locked < open);
        call.Goods.Pay(call.Prices.DiceRoll(locked), ServerErrorCode.NOT_ENOUGH_MATERIAL_ITEM_COUNT);

        var rolled = new List<ServerCharacterDiceStatus>();
        for (var order = 1; order <= open; order++)
        {
            var line = known.Find(one => one.order == order);
            if (line is { isLock: true }) continue;
            if (line == null) lines.Add(line = new ServerCharacterDiceStatus { characterDid = hero.characterId, order = order });
            // Picks from the whole table, weighted by Rate, without looking at the other lines, so
            // two lines can get the same stat.
            line.statusId = call.Chance.Pick(call.Data.GetCharacterDiceStatusData(), row => row.Rate).Id;
            rolled.Add(line);
        }

        call.Quests.Count(QuestEventType.DiceCharacterStatus);
        // Returns just the lines that were rolled and leaves out the locked ones.
        return new DiceCharacterStatusResponse { characterDiceStatus = rolled };
    }

    private static ToggleLockCharacterDiceStatusResponse ToggleLock(Call call, ToggleLockCharacterDiceStatusRequest request)
    {
        // A line must already exist to be locked, so an order that was never rolled is refused.
        var line = call.Player.Roster.diceStatus.Find(one => one.characterDid == request.characterId && one.order == request.order)
            ?? throw new Refusal();
        line.isLock = !line.isLock;
        return new ToggleLockCharacterDiceStatusResponse { changedDiceStatus = line };
    }
}
