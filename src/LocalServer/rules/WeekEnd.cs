using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>
/// Pays for all rankings at once, by the places of that moment. The prizes go by mail: they reach those who are away, and wait for nobody to
/// open a window.
/// </summary>
internal static class WeekEnd
{
    public static void Settle(Call call, long weekEnd)
    {
        var players = call.Realm.Players.Cards.Where(card => !card.hasNoWeek).Select(card => call.Other((ulong)card.id)!).ToList();
        Duels.EndWeek(call, players);
        BattleGrounds.EndWeek(call, players, weekEnd);
        Raids.EndWeek(call, weekEnd);
    }
}
