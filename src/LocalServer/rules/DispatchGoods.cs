using Karvex.LocalServer.Host;
using Karvex.LocalServer.Players;

namespace Karvex.LocalServer.Rules;

/// <summary>Counts the goods that dispatched heroes have found. The player can collect them even after the heroes have returned.</summary>
internal static class DispatchGoods
{
    public static ClientDispatch RowOf(Call call) => call.Data.GetDispatch(call.Player.Modes.dispatch.level) ?? throw new Refusal();

    /// <summary>Returns what the dispatched heroes have found since the last call to <see cref="Count"/>.</summary>
    public static DispatchYield YieldOf(Call call) => new(
        call.Player.Modes.dispatch, RowOf(call), call.Player.Modes.dispatchCharacters, call.Player.Roster.characters, call.Now,
        call.Player.Modes.travelsCounted);

    /// <summary>Saves what the dispatched heroes have found so far. Call this before a hero returns, because only dispatched heroes count.</summary>
    public static void Count(Call call)
    {
        var (modes, row, yield) = (call.Player.Modes, RowOf(call), YieldOf(call));
        for (var i = 0; i < row.RewardTypes.Count; i++)
            KeptOf(modes, row.RewardTypes[i], row.RewardIds[i]).amount += yield.AmountOf(row.RewardCounts[i]);
        modes.travelsCounted = call.Time;
    }

    /// <summary>Gives the player the goods that the dispatched heroes have found. Fractions are kept for the next collection.</summary>
    public static void Collect(Call call)
    {
        Count(call);
        var found = call.Player.Modes.travelsKept.FindAll(static one => one.amount >= 1);
        Refusal.Unless(found.Count > 0);
        foreach (var one in found)
        {
            var whole = (int)one.amount;
            one.amount -= whole;
            call.Goods.Give(one.type, one.id, whole);
        }

        call.Player.Modes.dispatch.lastReceivedTime = call.Time;
    }

    private static Modes.Gathered KeptOf(Modes modes, RewardType type, int id)
    {
        var kept = modes.travelsKept.Find(one => (one.type, one.id) == (type, id));
        if (kept == null) modes.travelsKept.Add(kept = new Modes.Gathered { type = type, id = id });
        return kept;
    }
}
