using Karvex.LocalServer.Guilds;
using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Ends the week in all weekly rankings and mails the rewards.</summary>
/// <remarks>The battleground's reward is mailed a week later, unless the player has claimed it by then.</remarks>
internal static class WeekEnd
{
    public static void Settle(Call call, long weekEnd)
    {
        // Leave out players without results, so that their accounts aren't loaded. If another mode ends here, change hasNoWeek as well.
        var players = call.Realm.Players.Cards.Where(card => !card.hasNoWeek).Select(card => call.Other((ulong)card.id)!).ToList();
        Duels.EndWeek(call, players);
        BattleGrounds.EndWeek(call, players, weekEnd);
        Raids.EndWeek(call, weekEnd);
    }
}
