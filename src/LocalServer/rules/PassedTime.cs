using Karvex.LocalServer.Host;

namespace Karvex.LocalServer.Rules;

/// <summary>Applies changes that happen as time passes, such as recharged entrance points. Runs before a player's requests.</summary>
internal static class PassedTime
{
    public static void Apply(Call call)
    {
        ReplaceFutureTimes(call);
        EntrancePoints.Recharge(call);
        PeriodicQuests.Begin(call); // Must come before DayStart, which replaces the day of the player's last visit.
        DayStart.Check(call);
        ShopLimits.RenewSales(call);
        SeasonPasses.Renew(call); // Seasons can begin and end at any time of the day.
        WeeklyModes.Check(call);
    }

    /// <summary>Replaces future times with the current time. They were saved while the clock was ahead, and would delay progress.</summary>
    private static void ReplaceFutureTimes(Call call)
    {
        var (account, modes, tasks) = (call.Player.Account, call.Player.Modes, call.Player.Tasks);
        if (account.offlineModeStartTime > call.Time) call.Goods.TellAccount();
        account.offlineModeStartTime = Math.Min(account.offlineModeStartTime, call.Time);
        account.entrancePointChargeTime = Math.Min(account.entrancePointChargeTime, call.Time);
        modes.dispatch.lastReceivedTime = Math.Min(modes.dispatch.lastReceivedTime, call.Time);
        modes.travelsCounted = Math.Min(modes.travelsCounted, call.Time);
        tasks.periodicStart = Math.Min(tasks.periodicStart, call.Time);
        foreach (var friend in call.Player.Contacts.friends) friend.gotPoints = Math.Min(friend.gotPoints, call.Time);
    }
}
